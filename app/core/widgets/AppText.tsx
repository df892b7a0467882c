import { toUiDigits } from 'domain/digits';
import { PixelRatio, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { fromTheRight } from '@/platform/readingOrder';
import type { Palette } from '../design/palettes';
import { useThemedStyles } from '../design/theme';
import { font, type TextWeight } from '../design/tokens';

type Props = TextProps & { weight?: TextWeight };

// A browser draws sheets faster than loose styles.
const lines = StyleSheet.create({
  /** Leaves no word alone on the last line. A phone breaks lines so by itself, a browser is told. */
  wrapped: { textWrapStyle: 'pretty' } as TextStyle,
  /** Lines of about the same length, for a text that stands by itself. */
  even: { textWrapStyle: 'balance' } as TextStyle,
});
export const evenLines = lines.even;

const weights = StyleSheet.create({
  regular: { fontFamily: font.regular },
  medium: { fontFamily: font.medium },
  semibold: { fontFamily: font.semibold },
  bold: { fontFamily: font.bold },
});

/**
 * Larger letters need more lines for the same words, and what stands beside them leaves them less
 * room. A text whose size is held keeps its limit.
 */
function lineLimit({ numberOfLines, maxFontSizeMultiplier, adjustsFontSizeToFit }: TextProps) {
  if (!numberOfLines || maxFontSizeMultiplier || adjustsFontSizeToFit) return numberOfLines;
  return Math.ceil(numberOfLines * PixelRatio.getFontScale() ** 2);
}

/**
 * Shows one text or number with Latin digits. Pieces joined in the markup are shown as they are:
 * their caller converts them with `toUiDigits`.
 */
export function AppText({ weight = 'regular', style, children, ...rest }: Props) {
  const styles = useThemedStyles(sheet);
  const plain = typeof children === 'string' || typeof children === 'number';
  return (
    <Text
      {...rest}
      // Phones drop a text's `aria-live`, and only call an alert by that name.
      accessibilityLiveRegion={
        rest.role === 'alert' ? 'assertive' : (rest['aria-live'] as 'polite')
      }
      numberOfLines={lineLimit(rest)}
      style={[
        styles.text,
        rest.role === 'heading' ? lines.even : lines.wrapped,
        weights[weight],
        style,
      ]}
    >
      {plain ? fromTheRight(toUiDigits(children)) : children}
    </Text>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    text: {
      color: colors.ink,
      fontSize: 16,
      lineHeight: 28,
      writingDirection: 'rtl',
      textAlign: 'right',
    },
  });
