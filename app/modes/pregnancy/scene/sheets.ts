import early from '@/assets/pregnancy/early.png';
import late from '@/assets/pregnancy/late.png';
import mid from '@/assets/pregnancy/mid.png';
import { packagedBase64 } from '@/platform/packagedFile';

const sheets = [early, mid, late];
export type Atlas = 0 | 1 | 2;

/** Whoever asks for a sheet while it is being read gets the same reading. */
const reading = new Map<Atlas, Promise<string>>();

/** A sheet of pictures as an address that holds all of it. */
export function sheetAddress(atlas: Atlas): Promise<string> {
  const running = reading.get(atlas);
  if (running) return running;
  const own = packagedBase64(sheets[atlas] as number)
    .then((base64) => `data:image/png;base64,${base64}`)
    .finally(() => reading.delete(atlas));
  reading.set(atlas, own);
  return own;
}
