/*
 * Gathers the drawings into one list of pictures, each with its SVG, target file and pixel size,
 * and hands the chosen ones to the renderer. Keys of the imported records become file names. The
 * whole list is built before it is filtered, so every drawing function runs even when one file is
 * wanted.
 */
import { fileURLToPath } from 'node:url';
import { checkIn } from './checkIn';
import { covers, standIns } from './covers';
import { askingTheDoctor } from './covers/care';
import { medicineRow } from './covers/everyday';
import { picture, place } from './kit/paint';
import { onboarding } from './onboarding';
import { pregnancySheets } from './pregnancy';
import { type Picture, renderPictures } from './render';
import { stories } from './stories';

function toPicture(
  path: string,
  width: number,
  height: number,
  drawing: string,
  format = 'webp',
): Picture {
  // Resolved from this module's own location, so the working directory does not matter.
  const file = fileURLToPath(new URL(`../${path}.${format}`, import.meta.url));
  return { svg: picture(width, height, drawing), file, width, height };
}

const pictures = [
  ...Object.entries(onboarding).map(([name, draw]) =>
    toPicture(`app/assets/onboarding/${name}`, 1260, 1033, draw()),
  ),
  ...Object.entries(checkIn).map(([name, draw]) =>
    toPicture(`app/assets/check-in/${name}`, 1080, 570, draw()),
  ),
  // Their page in the app reads them as PNG.
  ...Object.entries(pregnancySheets).map(([name, { rows, drawing }]) =>
    toPicture(`app/assets/pregnancy/${name}`, 1024, 512 * rows, drawing(), 'png'),
  ),
  toPicture('app/assets/reminders/medication', 1080, 570, place({ y: -300 }, medicineRow())),
  toPicture('app/assets/library/visit', 1080, 570, place({ y: -165 }, askingTheDoctor())),
  ...Object.entries(standIns).map(([name, draw]) =>
    toPicture(`app/assets/library/covers/${name}`, 540, 450, place({ scale: 0.5 }, draw())),
  ),
  ...Object.entries(covers).flatMap(([id, { draw, card }]) => {
    // Brings the card's corner to 0,0 and its width to 400. With x 240, y 90 and width 600, the
    // scale is 2/3 and the shift -160 and -60. The height shown follows from the width: 480 pixels
    // cover 1.2 times `card.width`.
    const scale = 400 / card.width;
    const cut = place({ x: -card.x * scale, y: -card.y * scale, scale }, draw());
    return [
      toPicture(`backend/content/pictures/covers/${id}`, 1080, 900, draw()),
      toPicture(`backend/content/pictures/covers/${id}-card`, 400, 480, cut),
    ];
  }),
  ...Object.entries(stories).map(([name, draw]) =>
    toPicture(`backend/content/pictures/stories/${name}`, 1080, 1920, draw()),
  ),
];

// An argument draws only the files whose path holds it: npm run draw -w artwork -- KQ012
const [wanted = ''] = process.argv.slice(2);
// The match is against the absolute path, so folder names and the extension count too.
await renderPictures(pictures.filter(({ file }) => file.includes(wanted)));
