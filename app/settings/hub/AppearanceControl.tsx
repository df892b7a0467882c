import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { SettingsCard } from '@/core/rows/SettingsCard';
import { SegmentedChoice } from '@/core/SegmentedChoice';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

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
      <SegmentedChoice
        title="ظاهر برنامه"
        choices={choices}
        value={preference}
        onChange={setPreference}
      />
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
  });
