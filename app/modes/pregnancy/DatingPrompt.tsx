import { meaningOf } from 'domain/life/meanings';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { openDating } from '@/core/navigation/openDating';
import { openPregnancyEnd } from '@/core/navigation/openPregnancyEnd';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';

const prompts = {
  undated: {
    icon: 'goalPregnancy',
    text: 'برای نمایش هفته و موعد زایمان، زمان بارداری را ثبت کن.',
    button: 'ثبت تاریخ',
    spoken: 'ثبت زمان بارداری',
    open: openDating,
  },
  ahead: {
    icon: 'goalPregnancy',
    text: 'تاریخ ثبت‌شده با امروز جور درنمی‌آید. آن را بررسی کن.',
    button: 'بررسی تاریخ',
    spoken: 'ثبت زمان بارداری',
    open: openDating,
  },
  over: {
    // Nobody knows whether there is a child.
    icon: 'calendar',
    text: `${meaningOf('pastTerm').actNow} وضعیت بارداری‌ات تغییر کرده؟`,
    button: 'ثبت وضعیت',
    spoken: 'ثبت وضعیت بارداری',
    open: openPregnancyEnd,
  },
} as const;

/** Stands where the week would while there is none to tell. */
export function DatingPrompt({ reason }: { reason: keyof typeof prompts }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { icon, text, button, spoken, open } = prompts[reason];
  return (
    <Card style={styles.card}>
      <LinearGradient colors={[colors.home.lilacSoft, colors.home.accentSoft]} style={styles.disc}>
        <Icon name={icon} size={44} color={colors.home.lilacInk} />
      </LinearGradient>
      <AppText role="heading" weight="bold" style={styles.title}>
        هفته بارداری
      </AppText>
      <AppText style={styles.text}>{text}</AppText>
      <BaseButton
        label={button}
        spoken={spoken}
        icon={<Icon name="calendar" size={20} color={colors.home.accentInk} />}
        onPress={open}
        ink={colors.home.accentInk}
        style={styles.button}
        labelStyle={homeTypography.body}
      />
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
      marginTop: spacing.sm,
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
  });
