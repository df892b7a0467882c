import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/core/icons';
import { useTheme } from '@/core/theme';

type Props = { icon: IconName; label: string; disabled?: boolean; onPress: () => void };

export function CalendarIcon({ icon, label, disabled, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      <Icon name={icon} size={26} color={colors.ink} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.45 },
});
