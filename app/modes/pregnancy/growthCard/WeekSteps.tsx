/*
 * Shows the chosen week in large between a step back and a step forward. It keeps no week itself:
 * a step asks the parent for the neighbouring week, and the new number comes back as a prop.
 * Whether days are passed in decides if it speaks of her own week or of one she is browsing.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

/** Up to it, the day has room between the steps. */
const LARGEST_SCALE = 1.3;

type Props = {
  week: number;
  /** Days past the week, on her own one alone. */
  extra: number | undefined;
  /**
   * Both limits can be reached: a step is switched off once the week stands on its limit, so at a
   * lowest of 1 there is no way back from week 1.
   */
  lowest: number;
  highest: number;
  /**
   * Gets the wanted week, one below or above the shown one, not a difference.
   */
  onGo: (week: number) => void;
};

/** The shown week in large, and a step to either side of it. */
export function WeekSteps({ week, extra, lowest, highest, onGo }: Props) {
  const styles = useThemedStyles(sheet);
  const number = toUiDigits(week);
  // Compared with undefined because 0 is a real value: on the first day of her week `extra` is 0,
  // and a truthiness test would present that day as browsing.
  const isOwn = extra !== undefined;
  return (
    <View>
      <View
        accessible
        aria-live="polite"
        aria-label={`هفته ${number}، ${isOwn ? 'هفتهٔ فعلی بارداری' : 'مرور رشد'}`}
        style={styles.line}
      >
        <AppText style={styles.word}>هفتهٔ</AppText>
        <AppText weight="bold" style={styles.number}>
          {number}
        </AppText>
        <AppText style={styles.word}>بارداری</AppText>
      </View>
      <View style={styles.steps}>
        <Step label="هفته قبل" disabled={week <= lowest} onPress={() => onGo(week - 1)} />
        <AppText maxFontSizeMultiplier={LARGEST_SCALE} style={styles.detail}>
          {isOwn ? `${number} هفته و ${toUiDigits(extra)} روز · امروز` : `مرور هفتهٔ ${number}`}
        </AppText>
        <Step label="هفته بعد" disabled={week >= highest} onPress={() => onGo(week + 1)} />
      </View>
    </View>
  );
}

type StepProps = { label: string; disabled: boolean; onPress: () => void };

/**
 * Has no limits of its own; WeekSteps decides when it is disabled, and `offStyle` then fades it.
 */
function Step({ label, disabled, onPress }: StepProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Press disabled={disabled} onPress={onPress} style={styles.step} offStyle={styles.off}>
      <AppText weight="medium" maxFontSizeMultiplier={LARGEST_SCALE} style={styles.stepLabel}>
        {label}
      </AppText>
    </Press>
  );
}

/**
 * Tabular digits are equally wide, so the large number keeps its width between weeks with the same
 * count of digits. The detail takes the space left between the steps, which keeps them at the two
 * ends.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    word: { ...homeTypography.body, color: colors.home.muted },
    number: {
      ...homeTypography.dial,
      fontSize: 44,
      lineHeight: 60,
      fontVariant: ['tabular-nums'],
      color: colors.home.ink,
    },
    steps: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    step: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
      backgroundColor: colors.home.lilacSoft,
    },
    off: { opacity: 0.4 },
    stepLabel: { ...homeTypography.caption, color: colors.home.ink },
    detail: {
      ...homeTypography.caption,
      flex: 1,
      textAlign: 'center',
      color: colors.home.muted,
    },
  });
