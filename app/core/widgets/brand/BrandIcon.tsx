import icon from '@/assets/branding/kelva-launcher-icon-ui.webp';
import { brandArtwork, radius } from '@/core/design/tokens';
import { Picture } from '@/platform/Picture';

export function BrandIcon({ size }: { size?: number }) {
  const shape = size
    ? { width: size, height: size, borderRadius: size * 0.24 }
    : { ...brandArtwork.icon, borderRadius: radius.lg };
  return <Picture source={icon} label="کلوا" fit="contain" style={shape} />;
}
