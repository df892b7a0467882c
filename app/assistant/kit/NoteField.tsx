import { assistantLimits } from 'domain/assistant';
import { toEnglishDigits } from 'domain/digits';
import { TextField } from '@/core/widgets/inputs/TextField';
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
  return (
    <TextField
      message
      label={label}
      maxLength={assistantLimits.document}
      editable={!disabled}
      value={value}
      onChangeText={(text) => onChange(toEnglishDigits(text))}
      style={[growing, { minHeight }]}
    />
  );
}
