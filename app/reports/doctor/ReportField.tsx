import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, homeTypography, radius, spacing } from '@/core/tokens';

type Props = TextInputProps & { label: string; hint: string };

export function ReportField({ label, hint, ...input }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      aria-label={label}
      accessibilityHint={hint}
      placeholderTextColor={colors.home.muted}
      style={[styles.input, input.multiline && styles.tall]}
      {...input}
    />
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    input: {
      ...homeTypography.body,
      minHeight: 48,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
      backgroundColor: home.background,
      fontFamily: font.regular,
      textAlign: 'right',
      writingDirection: 'rtl',
      color: home.ink,
    },
    tall: { minHeight: 84, textAlignVertical: 'top' },
  });
