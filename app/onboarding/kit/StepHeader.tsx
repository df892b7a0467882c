/*
 * Draws the top of a setup page: the way back, the logo, and at the end either a skip button or
 * the count, with a progress line below. It keeps no state. The count and the line both come from
 * current and total, so the line still tells how far she is where skipping takes the count's
 * place.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  /** Counted from 1. */
  current: number;
  /**
   * Divides current and so must be above zero; 3 of 12 fills a quarter of the line.
   */
  total: number;
  /**
   * Closes back and skip together, so neither can be pressed during the work.
   */
  busy: boolean;
  onBack: () => void;
  /** Present on a page that may stay unanswered. */
  onSkip?: () => void;
};

/** Back, the wordmark, how far she has come. */
export function StepHeader({ current, total, busy, onBack, onSkip }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View>
      <View style={styles.top}>
        <Press label="بازگشت" disabled={busy} onPress={onBack} style={styles.control}>
          <Icon name="back" size={24} />
        </Press>
        <View style={styles.middle}>
          <BrandLogo size="small" />
        </View>
        {onSkip ? (
          <Press disabled={busy} onPress={onSkip} style={styles.control}>
            <AppText weight="medium" numberOfLines={1} style={styles.skip}>
              رد کردن
            </AppText>
          </Press>
        ) : (
          <AppText style={styles.count}>{`${current} از ${total}`}</AppText>
        )}
      </View>
      <ProgressLine progress={current / total} />
    </View>
  );
}

/**
 * Takes a share from 0 to 1. At the start the drawn width can exceed the spoken value: 1 of 40 is
 * 2.5 percent, read out as 3 but drawn as 4, so that some of the line is visible.
 */
function ProgressLine({ progress }: { progress: number }) {
  const styles = useThemedStyles(sheet);
  const percent = progress * 100;
  return (
    <View
      role="progressbar"
      aria-label="پیشرفت راه‌اندازی"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.track}
    >
      <View style={[styles.fill, { width: `${Math.max(4, percent)}%` }]} />
    </View>
  );
}

/**
 * Both ends of the top row are at least 44 wide, which keeps the logo near the middle with a short
 * count as well as with a button.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    top: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      paddingHorizontal: spacing.md,
    },
    control: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, alignItems: 'center' },
    skip: { ...readingTypography.caption, textAlign: 'center', color: colors.home.ink },
    count: {
      ...readingTypography.meta,
      minWidth: 44,
      textAlign: 'center',
      color: colors.home.muted,
    },
    track: {
      height: spacing.xs,
      flexDirection: 'row-reverse',
      marginHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: colors.home.line,
      overflow: 'hidden',
    },
    fill: { borderRadius: radius.pill, backgroundColor: colors.home.accent },
  });
