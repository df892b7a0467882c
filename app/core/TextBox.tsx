/*
 * Draws a multi-line, right-to-left text field whose text is held by the caller. Value,
 * placeholder, length limit and autofocus pass through to TextInput as they come.
 */
import { type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native';
import type { Palette } from './palettes';
import { useTheme, useThemedStyles } from './theme';
import { font, radius, readingTypography, spacing } from './tokens';

type Props = {
  label: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  maxLength: number;
  autoFocus?: boolean;
  /**
   * Applied after the box's own style, so it can override, say, the minimum height of 150.
   */
  style?: StyleProp<TextStyle>;
};

/** Room for a few sentences to somebody else. */
export function TextBox({ label, onChange, style, ...input }: Props) {
  // The remaining props are spread first on the input, so those set here win over them.
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      {...input}
      aria-label={label}
      placeholderTextColor={colors.home.muted}
      multiline
      onChangeText={onChange}
      style={[styles.input, style]}
    />
  );
}

/**
 * Android centres multi-line text vertically unless textAlignVertical is set to top.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    input: {
      ...readingTypography.body,
      minHeight: 150,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
      fontFamily: font.regular,
      textAlign: 'right',
      textAlignVertical: 'top',
      writingDirection: 'rtl',
      color: home.ink,
    },
  });
