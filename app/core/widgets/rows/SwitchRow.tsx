/*
 * Joins the shared row body to a Toggle at its end.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { RowBody, type RowTexts } from './RowBody';
import { Toggle } from './Toggle';

type Props = RowTexts & { value: boolean; disabled?: boolean; onChange: (value: boolean) => void };

export function SwitchRow({ value, disabled, onChange, ...texts }: Props) {
  // The row is a plain View, so a press on the texts does nothing; the title is handed on as the
  // switch's spoken name.
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      <RowBody
        {...texts}
        end={<Toggle label={texts.title} value={value} disabled={disabled} onChange={onChange} />}
      />
    </View>
  );
}

/**
 * The opacity is looks alone; the disabled passed to Toggle is what stops presses.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
  disabled: { opacity: 0.45 },
});
