import { Image } from 'expo-image';
import icon from '@/assets/branding/kelva-launcher-icon-ui.webp';
import { brandArtwork, radius } from '../tokens';

export function BrandIcon({ size }: { size?: number }) {
  const shape = size
    ? { width: size, height: size, borderRadius: size * 0.24 }
    : { ...brandArtwork.icon, borderRadius: radius.lg };
  return (
    <Image
      accessible
      role="img"
      aria-label="کلوا"
      source={icon}
      contentFit="contain"
      style={shape}
    />
  );
}
