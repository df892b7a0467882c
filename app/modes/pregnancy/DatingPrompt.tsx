import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Card } from '@/core/Card';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';
import { openDating } from '@/onboarding/switch/openDating';

/** Stands where the week would, until a date says which one it is. */
export function DatingPrompt({ misfit }: { misfit: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Card style={styles.card}>
      <LinearGradient colors={[colors.home.lilacSoft, colors.home.accentSoft]} style={styles.disc}>
        <Icon name="goalPregnancy" size={44} color={colors.home.lilacInk} />
      </LinearGradient>
      <AppText role="heading" weight="bold" style={styles.title}>
        هفته بارداری
      </AppText>
      <AppText style={styles.text}>
        {misfit
          ? 'تاریخ ثبت‌شده با امروز جور درنمی‌آید. آن را بررسی کن.'
          : 'برای نمایش هفته و موعد زایمان، زمان بارداری را ثبت کن.'}
      </AppText>
      <Press label="ثبت زمان بارداری" onPress={openDating} style={styles.button}>
        <Icon name="calendar" size={20} color={colors.home.accentInk} />
        <AppText weight="semibold" style={styles.buttonLabel}>
          {misfit ? 'بررسی تاریخ' : 'ثبت تاریخ'}
        </AppText>
      </Press>
    </Card>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { alignItems: 'center', paddingVertical: spacing.xxl },
    disc: {
      width: 112,
      height: 112,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    title: { ...homeTypography.heading, textAlign: 'center', color: colors.home.ink },
    text: { ...homeTypography.body, textAlign: 'center', color: colors.home.muted },
    button: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      marginTop: spacing.sm,
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    buttonLabel: { ...homeTypography.body, color: colors.home.accentInk },
  });
