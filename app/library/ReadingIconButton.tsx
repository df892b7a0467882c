/*
 * Draws a 44 by 44 button that holds only an icon, for actions such as a bookmark or clearing a
 * field. `Choice` handles the press and the chosen state, while the icon turns filled and accented
 * when selected.
 */
import { StyleSheet } from 'react-native';
import { Choice } from '@/core/Choice';
import { Icon, type IconName } from '@/core/icons';
import { useTheme } from '@/core/theme';
import { radius } from '@/core/tokens';

type Props = {
  icon: IconName;
  /**
   * The button shows no text, so this is its only name for a screen reader.
   */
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
    <Choice
      role="button"
      label={label}
      chosen={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.square, outlined && styles.outlined, { borderColor: home.line }]}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
    >
      <Icon
        name={icon}
        variant={selected ? 'filled' : 'outline'}
        size={21}
        color={selected ? home.accent : home.ink}
      />
    </Choice>
  );
}

/**
 * The border colour is set on every button, but shows only where `outlined` adds a width.
 */
const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1, borderRadius: radius.pill },
  dimmed: { opacity: 0.7 },
});
