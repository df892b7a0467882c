import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { SettingsCard } from '../kit/SettingsCard';

const choices = [
  { id: 'system', label: 'خودکار' },
  { id: 'light', label: 'روشن' },
  { id: 'dark', label: 'تاریک' },
] as const;

export function AppearanceControl() {
  const { colors, scheme, preference, setPreference } = useTheme();
  const styles = useThemedStyles(sheet);
  const icon = scheme === 'dark' ? 'darkTheme' : 'lightTheme';
  return (
    <SettingsCard>
      <View style={styles.top}>
        <Icon name={icon} size={24} color={colors.home.ink} />
        <AppText style={styles.standing}>
          {preference === 'system' ? 'هماهنگ با دستگاه' : 'انتخاب دستی'}
        </AppText>
      </View>
      <View role="radiogroup" aria-label="ظاهر برنامه" style={styles.choices}>
        {choices.map(({ id, label }) => {
          const chosen = id === preference;
          return (
            <Pressable
              key={id}
              role="radio"
              aria-label={label}
              aria-checked={chosen}
              onPress={() => setPreference(id)}
              style={({ pressed }) => [
                styles.choice,
                chosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              <AppText weight="semibold" style={[styles.label, chosen && styles.chosenLabel]}>
                {label}
              </AppText>
            </Pressable>
          );
        })}
      </View>
    </SettingsCard>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    top: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingTop: spacing.lg,
    },
    standing: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    choices: {
      flexDirection: 'row-reverse',
      gap: spacing.xs,
      marginVertical: spacing.lg,
      padding: spacing.xs,
      borderRadius: radius.md,
      backgroundColor: colors.home.background,
    },
    choice: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    chosen: { backgroundColor: colors.reading.selected },
    pressed: { opacity: 0.72 },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
    chosenLabel: { color: colors.reading.onSelected },
  });
