import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { ThemeChoice } from './ThemeChoice';

export function AppearanceControl() {
  const { colors, scheme, preference } = useTheme();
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
      <ThemeChoice />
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
