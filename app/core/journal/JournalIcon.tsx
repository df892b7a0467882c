import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../icons';

type Props = { icon: IconName; label: string; onPress: () => void; disabled?: boolean };

export function JournalIcon({ icon, label, onPress, disabled = false }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.square, (disabled || pressed) && styles.dimmed]}
    >
      <Icon name={icon} size={23} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
});
