import { toUiDigits } from 'domain/digits';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import { holdFocus } from '@/platform/holdFocus';
import type { SpotlightView } from './spotlight';

const ARROW = 14;
const BESIDE = spacing.xl;

type Props = {
  view: SpotlightView;
  side: 'below' | 'above' | 'inside';
  top: number;
  /** Of the layer that the bubble stands in. */
  width: number;
  /** The middle of what the bubble speaks of, across that layer. */
  pointsAt: number;
  onHeight: (height: number) => void;
};

/** What a step of a tour says, and the way on. */
export function SpotlightBubble({ view, side, top, width, pointsAt, onHeight }: Props) {
  const styles = useThemedStyles(sheet);
  const { title, body, step, total, onNext, onClose } = view;
  const bubble = useRef<View>(null);
  useEffect(() => holdFocus(bubble.current), []);
  const furthest = width - 2 * BESIDE - 20;
  const left = Math.min(Math.max(pointsAt - BESIDE - ARROW / 2, 16), furthest);
  return (
    <View
      ref={bubble}
      aria-live="polite"
      style={[styles.bubble, { top }]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      {side !== 'inside' && <View style={[styles.arrow, styles[side], { left }]} />}
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.body}>{body}</AppText>
      <View style={styles.footer}>
        <AppText style={styles.counter}>
          {total > 1 ? `${toUiDigits(step + 1)} از ${toUiDigits(total)}` : ' '}
        </AppText>
        <View style={styles.buttons}>
          {onNext && (
            <Press label="بعدی" onPress={onNext} style={styles.next}>
              <AppText weight="semibold" style={styles.nextLabel}>
                بعدی
              </AppText>
            </Press>
          )}
          <Press
            label={onNext ? 'رد کردن راهنما' : 'بستن راهنما'}
            onPress={onClose}
            style={styles.close}
          >
            <AppText style={styles.closeLabel}>{onNext ? 'رد کردن' : 'بستن'}</AppText>
          </Press>
        </View>
      </View>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    bubble: {
      position: 'absolute',
      left: BESIDE,
      right: BESIDE,
      gap: spacing.xs,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: home.ink,
    },
    arrow: {
      position: 'absolute',
      width: ARROW,
      height: ARROW,
      transform: [{ rotate: '45deg' }],
      backgroundColor: home.ink,
    },
    below: { top: -ARROW / 2 },
    above: { bottom: -ARROW / 2 },
    title: { ...readingTypography.body, color: home.background },
    body: { ...readingTypography.caption, color: home.background, opacity: 0.85 },
    footer: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    counter: { ...readingTypography.caption, color: home.background, opacity: 0.7 },
    buttons: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    next: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: home.accent,
    },
    nextLabel: { ...readingTypography.caption, color: home.accentInk },
    close: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.sm },
    closeLabel: {
      ...readingTypography.caption,
      textDecorationLine: 'underline',
      color: home.background,
    },
  });
