/*
 * Wraps the platform's `TextInput` with right-to-left text, the theme's colours and a required
 * label for the screen reader. Three switches pick the look: `bare` drops the frame, `multiline`
 * makes the field taller, and `message` makes it taller still.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { font, radius, readingTypography, spacing } from '@/core/design/tokens';

type Props = TextInputProps & {
  /** What the screen reader says. */
  label: string;
  /** The field stands in a frame of its caller's. */
  bare?: boolean;
  /** Room for a few sentences to somebody else. */
  message?: boolean;
};

/**
 * `message` also turns on `multiline` unless the caller sets that itself. The rest of the props
 * are spread last, so a caller's `placeholderTextColor` replaces the one given here.
 */
export function TextField({
  label,
  bare = false,
  message = false,
  multiline = message,
  style,
  ...input
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      aria-label={label}
      placeholderTextColor={colors.home.muted}
      multiline={multiline}
      style={[
        styles.text,
        bare ? styles.bare : styles.framed,
        multiline && styles.tall,
        message && styles.message,
        style,
      ]}
      {...input}
    />
  );
}

/**
 * Later entries win in the style array: a message field passes through minimum heights of 48, 84
 * and 150 and ends at 150. `bare` has a `minWidth` of 0 so that the input can shrink beside an
 * icon or a button in its row.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    text: {
      minHeight: 48,
      fontFamily: font.regular,
      fontSize: readingTypography.body.fontSize,
      textAlign: 'right',
      writingDirection: 'rtl',
      color: home.ink,
    },
    bare: { flexGrow: 1, flexShrink: 1, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0 },
    framed: {
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
      backgroundColor: home.background,
    },
    tall: {
      minHeight: 84,
      paddingVertical: spacing.sm,
      lineHeight: readingTypography.body.lineHeight,
      textAlignVertical: 'top',
    },
    message: {
      minHeight: 150,
      paddingVertical: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
  });
