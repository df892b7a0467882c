import { profileBackgrounds } from 'domain/community';
import type { Palette } from '@/core/design/palettes';

/** The lighter and the deeper colour of a profile's background. */
export const backgroundTint = ({ content }: Palette, background: number | null) =>
  background === null ? undefined : content[profileBackgrounds[background] ?? 'lilac'];
