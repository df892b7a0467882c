import { supportLimits } from 'domain/support';
import { StyleSheet, TextInput } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, readingTypography, spacing } from '@/core/tokens';

type Props = {
  label: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
};

export function MessageField({ label, placeholder, value, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      aria-label={label}
      placeholder={placeholder}
      placeholderTextColor={colors.home.muted}
      multiline
      maxLength={supportLimits.body.max}
      value={value}
      onChangeText={onChange}
      style={styles.input}
    />
  );
}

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
