/*
 * Draws a square back button straight on `Press`, with an icon in place of words. Where a press
 * leads is left to `onPress`, so a screen has to supply its own way back.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon } from '../icons';
import { Press } from '../Press';

type Props = { onPress: () => void; iconSize: number };

export function BackButton({ onPress, iconSize }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label="بازگشت"
      hitSlop={12}
      onPress={onPress}
      style={styles.button}
      pressedStyle={styles.pressed}
    >
      <Icon name="back" size={iconSize} />
    </Press>
  );
}

/**
 * With the `hitSlop` of 12 on each side, the 44 by 44 square asks for touches over 68 by 68.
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
