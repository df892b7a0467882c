/*
 * A button that shows only an icon: `label` goes to Press as its text, and the glyph takes the
 * theme's ink colour.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = { icon: IconName; label: string; disabled?: boolean; onPress: () => void };

export function CalendarIcon({ icon, label, disabled, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      offStyle={styles.disabled}
    >
      <Icon name={icon} size={26} color={colors.ink} />
    </Press>
  );
}

/**
 * The icon of 26 points sits centred in a square of 44, so the area to press is larger than the
 * drawing.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.45 },
});
