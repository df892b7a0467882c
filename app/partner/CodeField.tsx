import { toEnglishDigits } from 'domain/digits';
import { StyleSheet, TextInput } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, spacing } from '@/core/tokens';

type Props = {
  label: string;
  placeholder: string;
  value: string;
  disabled: boolean;
  onChange: (code: string) => void;
};

/** Takes an invitation's code as it was sent, with its blanks and in any digits. */
export function CodeField({ label, placeholder, value, disabled, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      aria-label={label}
      placeholder={placeholder}
      placeholderTextColor={colors.home.muted}
      keyboardType="number-pad"
      autoCapitalize="characters"
      autoCorrect={false}
      maxLength={64}
      editable={!disabled}
      value={value}
      onChangeText={(typed) => onChange(toEnglishDigits(typed))}
      style={styles.input}
    />
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    input: {
      minHeight: 48,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
      backgroundColor: home.background,
      fontFamily: font.semibold,
      fontSize: 18,
      textAlign: 'left',
      writingDirection: 'ltr',
      color: home.ink,
    },
  });
