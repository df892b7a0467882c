import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '../icons';
import { Press } from '../Press';

type Props = { icon: IconName; label: string; onPress: () => void; disabled?: boolean };

export function JournalIcon({ icon, label, onPress, disabled = false }: Props) {
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.square}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
    >
      <Icon name={icon} size={23} />
    </Press>
  );
}

const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
});
