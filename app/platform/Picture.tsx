import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  /** An address, or a picture that is built into the app. */
  source: string | number;
  /** What the screen reader says; it passes over a picture without words. */
  label?: string;
  fit?: 'cover' | 'contain';
  /** What stays in sight of a picture that is cut off. */
  position?: 'center' | 'bottom';
  /** How long it takes to appear, in ms. */
  transition?: number;
  onError?: () => void;
  style: StyleProp<ImageStyle>;
};

/** A picture that is fetched once and then kept. */
export function Picture({ label, fit = 'cover', position = 'center', ...props }: PictureProps) {
  return (
    <Image
      {...props}
      accessible={label !== undefined}
      role="img"
      accessibilityLabel={label}
      contentFit={fit}
      contentPosition={position}
      cachePolicy="memory-disk"
    />
  );
}
