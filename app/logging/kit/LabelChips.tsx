import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import type { FilledIcon } from '@/core/widgets/icons';
import { LogChip, type LogTint } from './LogChip';

type Look = { icon: FilledIcon; tint: LogTint };

type Props = Look & {
  labels: string[];
  /** All that is logged on the day. */
  logged: string[];
  onToggle: (label: string) => void;
};

/** Labels to switch on and off, in rows that run from the right. */
export function LabelChips({ labels, logged, onToggle, ...look }: Props) {
  return (
    <View style={styles.chips}>
      {labels.map((label) => (
        <LabelChip
          key={label}
          {...look}
          label={label}
          selected={logged.includes(label)}
          onToggle={onToggle}
        />
      ))}
    </View>
  );
}

type ChipProps = Look & { label: string; selected: boolean; onToggle: (label: string) => void };

/** Its own component, so that a press draws one chip anew and not a hundred. */
function LabelChip({ onToggle, ...chip }: ChipProps) {
  return <LogChip {...chip} onPress={() => onToggle(chip.label)} />;
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
});
