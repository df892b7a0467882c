/*
 * Draws a square, bordered button around a back icon and hands its press straight to the caller,
 * who also sets the icon's size. The background changes while a finger is down.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from './icons';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { radius } from './tokens';

type Props = { onPress: () => void; iconSize: number };

export function BackButton({ onPress, iconSize }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Pressable
      role="button"
      aria-label="بازگشت"
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name="back" size={iconSize} />
    </Pressable>
  );
}

/**
 * The box is 44 across, and the hit slop of 12 on both sides brings the touch area to 68.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
    },
    pressed: { backgroundColor: colors.home.pressed },
  });
