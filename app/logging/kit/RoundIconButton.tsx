import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius } from '@/core/tokens';

type Props = { icon: IconName; label: string; onPress: () => void };

export function RoundIconButton({ icon, label, onPress }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} size={22} />
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.lilacSoft,
    },
  });
