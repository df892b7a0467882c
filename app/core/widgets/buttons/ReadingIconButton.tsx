/*
 * Builds a square icon button on `Choice`, either for a plain action or as a toggle whose icon is
 * filled while `selected`. It keeps no state: the caller changes `selected` after a press.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon, type IconName, type ToggleIcon } from '../icons';
import { Choice } from '../inputs/Choice';

/**
 * The union ties `selected` to icons that exist both outlined and filled. A plain icon may not be
 * `selected`, so the filled drawing is never asked for where there is none.
 */
type Props = {
  label: string;
  onPress: () => void;
  outlined?: boolean;
  disabled?: boolean;
} & ({ icon: IconName; selected?: undefined } | { icon: ToggleIcon; selected: boolean });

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
      {selected ? (
        <Icon name={icon} variant="filled" size={21} color={home.accent} />
      ) : (
        <Icon name={icon} size={21} />
      )}
    </Choice>
  );
}

/**
 * The border colour is set on every button, but shows just with `outlined`, which brings the
 * width.
 */
const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1, borderRadius: radius.pill },
  dimmed: { opacity: 0.7 },
});
