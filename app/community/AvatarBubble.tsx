/*
 * Draws a round avatar from a glyph name and a colour number. Neither can break the picture by
 * being unfamiliar: an unknown glyph becomes the ghost.
 */
import { isAvatarGlyph } from 'domain/community';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';

type Props = { glyph: string; color: number; size?: number };

/** How somebody looks to others. */
export function AvatarBubble({ glyph, color, size = 44 }: Props) {
  const { avatarPalette, onBrand } = useTheme().colors;
  // The remainder wraps large numbers: with six colours, 8 picks index 2. The number must be whole
  // and not negative to find an entry.
  const backgroundColor = avatarPalette[color % avatarPalette.length];
  return (
    <View style={[styles.bubble, { width: size, height: size, backgroundColor }]}>
      <Icon
        name={isAvatarGlyph(glyph) ? glyph : 'ghost'}
        variant="filled"
        size={0.54 * size}
        color={onBrand}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
});
