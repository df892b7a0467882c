import { assistantLimits } from 'domain/assistant';
import { toEnglishDigits } from 'domain/digits';
import { StyleSheet, TextInput } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { font, radius, readingTypography, spacing } from '@/core/tokens';
import { growing } from './growing';

type Props = {
  label: string;
  value: string;
  onChange: (text: string) => void;
  minHeight: number;
  disabled?: boolean;
};

/** Where she puts a note for her visit into her own words; it grows with the text. */
export function NoteField({ label, value, onChange, minHeight, disabled = false }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <TextInput
      aria-label={label}
      multiline
      maxLength={assistantLimits.document}
      editable={!disabled}
      value={value}
      onChangeText={(text) => onChange(toEnglishDigits(text))}
      style={[styles.input, growing, { minHeight }]}
    />
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    input: {
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
      fontFamily: font.regular,
      ...readingTypography.body,
      textAlign: 'right',
      textAlignVertical: 'top',
      writingDirection: 'rtl',
      color: home.ink,
    },
  });
