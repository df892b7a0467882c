/*
 * Draws one step of setting, changing or removing the PIN, with the same dots and pad as the lock
 * itself. usePinSteps holds the entry and the error and decides what follows; the texts here
 * depend on the step alone. A wait after wrong PINs comes from usePinWait and turns the pad off.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { DetailHeader } from '@/core/widgets/DetailHeader';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { PinDots } from './PinDots';
import { PinPad } from './PinPad';
import { cooldownNotice, pinLength } from './pin';
import type { PinStep, usePinSteps } from './usePinSteps';
import { usePinWait } from './usePinWait';

/**
 * Typed as a Record over PinStep, so a new step does not compile until it has its texts.
 */
const texts: Record<PinStep, { header: string; title: string; hint: string }> = {
  create: {
    header: 'رمز تازه',
    title: `یک رمز ${pinLength} رقمی بساز`,
    hint: 'همین رمز هر بار برای باز کردن کلوا خواسته می‌شود.',
  },
  confirm: {
    header: 'رمز تازه',
    title: 'همان رمز را دوباره وارد کن',
    hint: 'برای اینکه مطمئن شویم اشتباه تایپ نشده.',
  },
  verifyOff: {
    header: 'خاموش کردن قفل',
    title: 'رمز فعلی را وارد کن',
    hint: 'بعد از این، کلوا دیگر رمز نمی‌خواهد.',
  },
  verifyChange: {
    header: 'تغییر رمز',
    title: 'رمز فعلی را وارد کن',
    hint: 'بعد رمز تازه را می‌سازی.',
  },
};

/**
 * `step` comes apart from `steps` because the caller has already checked that one is open.
 */
type Props = { step: PinStep; steps: ReturnType<typeof usePinSteps> };

export function PinStepPage({ step, steps }: Props) {
  const styles = useThemedStyles(sheet);
  const { header, title, hint } = texts[step];
  // An empty `error` means none; any other text also turns the typed dots to the danger colour.
  const { entry, error, type, close } = steps;
  // A wait takes the place of the error text. Its notice changes as time runs, so the line is not
  // live meanwhile, or a screen reader would speak up again and again. With neither, a space keeps
  // the line's height and the pad stays put.
  const wait = usePinWait();
  return (
    <JournalFrame>
      <DetailHeader title={header} onBack={close} />
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        <AppText aria-live="polite" weight="bold" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.text}>{hint}</AppText>
        <View style={styles.dots}>
          <PinDots entered={entry.length} invalid={error !== ''} />
        </View>
        <AppText aria-live={wait > 0 ? 'off' : 'polite'} style={[styles.text, styles.error]}>
          {wait > 0 ? cooldownNotice(wait) : error || ' '}
        </AppText>
        <PinPad value={entry} onChange={type} disabled={wait > 0} />
      </ScrollView>
    </JournalFrame>
  );
}

/**
 * `error` follows `text` in the style list, so its colour replaces the muted one.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.md,
      padding: spacing.xl,
    },
    title: { ...readingTypography.hero, textAlign: 'center', color: colors.home.ink },
    text: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    dots: { marginTop: spacing.lg },
    error: { color: colors.danger },
  });
