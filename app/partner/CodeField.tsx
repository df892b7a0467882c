import { toEnglishDigits } from 'domain/digits';
import { StyleSheet } from 'react-native';
import { font } from '@/core/design/tokens';
import { TextField } from '@/core/widgets/inputs/TextField';

type Props = {
  label: string;
  placeholder: string;
  value: string;
  disabled: boolean;
  onChange: (code: string) => void;
};

/** Takes an invitation's code as it was sent, with its blanks and in any digits. */
export function CodeField({ label, placeholder, value, disabled, onChange }: Props) {
  return (
    <TextField
      label={label}
      placeholder={placeholder}
      keyboardType="number-pad"
      autoCapitalize="characters"
      autoCorrect={false}
      maxLength={64}
      editable={!disabled}
      value={value}
      onChangeText={(typed) => onChange(toEnglishDigits(typed))}
      // Its prompt is Persian, the code is not.
      style={[styles.input, value !== '' && styles.code]}
    />
  );
}

const styles = StyleSheet.create({
  input: { fontFamily: font.semibold, fontSize: 18 },
  code: { textAlign: 'left', writingDirection: 'ltr' },
});
