/*
 * Lays out a settings row that ends in a switch, keeping no state of its own.
 */
import { StyleSheet, Switch, View } from 'react-native';
import { useTheme } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { RowBody, type RowTexts } from './RowBody';

type Props = RowTexts & { value: boolean; disabled?: boolean; onChange: (value: boolean) => void };

/**
 * The switch shows `value`, not the last touch: a caller that ignores onChange leaves it where it
 * was. `disabled` both blocks the switch and dims the whole row, texts included.
 */
export function SwitchRow({ value, disabled, onChange, ...texts }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      <RowBody
        {...texts}
        end={
          <Switch
            aria-label={texts.title}
            value={value}
            disabled={disabled}
            onValueChange={onChange}
            trackColor={{ false: colors.switchTrack, true: colors.tealStrong }}
            thumbColor={colors.onBrand}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
  disabled: { opacity: 0.45 },
});
