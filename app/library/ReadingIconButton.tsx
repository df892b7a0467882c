import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/core/icons';
import { useTheme } from '@/core/theme';
import { radius } from '@/core/tokens';
import { chosenState } from '@/platform/chosenState';

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  selected?: boolean;
  outlined?: boolean;
  disabled?: boolean;
};

export function ReadingIconButton({
  icon,
  label,
  onPress,
  selected,
  outlined = false,
  disabled = false,
}: Props) {
  const { home } = useTheme().colors;
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...(selected !== undefined && chosenState(selected))}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.square,
        outlined && [styles.outlined, { borderColor: home.line }],
        (disabled || pressed) && styles.dimmed,
      ]}
    >
      <Icon
        name={icon}
        variant={selected ? 'filled' : 'outline'}
        size={21}
        color={selected ? home.accent : home.ink}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1, borderRadius: radius.pill },
  dimmed: { opacity: 0.7 },
});
