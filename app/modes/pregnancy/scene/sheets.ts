import early from '@/assets/pregnancy/early.png';
import late from '@/assets/pregnancy/late.png';
import mid from '@/assets/pregnancy/mid.png';
import { singleFlight } from '@/core/loading/singleFlight';
import { packagedBase64 } from '@/platform/packagedFile';

const reader = (sheet: number) =>
  singleFlight(async () => `data:image/png;base64,${await packagedBase64(sheet)}`);

const readers = [reader(early), reader(mid), reader(late)] as const;
export type Atlas = 0 | 1 | 2;

/** A sheet of pictures as an address that holds all of it. */
export const sheetAddress = (atlas: Atlas): Promise<string> => readers[atlas]();
