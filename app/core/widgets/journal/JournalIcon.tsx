/*
 * Draws an icon in the middle of a 44 by 44 press target and hands the label to Press, since the
 * icon has no words of its own.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon, type IconName } from '../icons';
import { Press } from '../Press';

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** On a soft disc, where it changes something instead of leading on. */
  round?: boolean;
};

export function JournalIcon({ icon, label, onPress, disabled = false, round = false }: Props) {
  // The disc's colour depends on the theme, so it is added while rendering; the fixed sheet below
  // holds what no theme changes.
  const { lilacSoft } = useTheme().colors.home;
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.square, round && [styles.round, { backgroundColor: lilacSoft }]]}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
    >
      <Icon name={icon} size={23} />
    </Press>
  );
}

/**
 * The 23 icon leaves (44 − 23) / 2 = 10.5 of the target free on either side.
 */
const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: radius.pill },
  dimmed: { opacity: 0.5 },
});
