import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius } from '@/core/tokens';

type Props = { icon: IconName; label: string; onPress: () => void };

export function RoundIconButton({ icon, label, onPress }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={22} />
    </Pressable>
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
    pressed: { opacity: 0.7 },
  });
