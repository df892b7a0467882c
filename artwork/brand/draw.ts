import { writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { darkColors } from '../../app/core/design/darkColors';
import { lightColors } from '../../app/core/design/lightColors';
import type { Palette } from '../../app/core/design/palettes';
import { box } from '../kit/curves';
import { blend, fill, type Paint, picture, place, radiate } from '../kit/paint';
import { type Picture, renderPictures } from '../render';
import { body, dots, symbolFrame, symbolInWordmark, trailingLetters, wordmarkFrame } from './mark';

const branding = fileURLToPath(new URL('../../app/assets/branding/', import.meta.url));

const outlines = {
  symbolFrame,
  body,
  dots,
  wordmarkView: `0 0 ${wordmarkFrame.width} ${wordmarkFrame.height}`,
  trailingLetters,
  symbolInWordmark,
};
await writeFile(`${branding}outlines.json`, `${JSON.stringify(outlines, null, 2)}\n`);

const symbol = (ink: Paint, accent: Paint) => fill(body, ink) + fill(dots.join(''), accent);

/** The symbol in the middle of a square of 100, at a share of its height. */
function centred(share: number, ink: Paint, accent: Paint): string {
  const drawn = { top: 226, bottom: 1028, left: 412, right: 846 };
  const scale = (100 * share) / (drawn.bottom - drawn.top);
  const x = 50 - (scale * (drawn.left + drawn.right)) / 2;
  const y = 50 - (scale * (drawn.top + drawn.bottom)) / 2;
  return place({ x, y, scale }, symbol(ink, accent));
}

const sunset = (corner = 0) => {
  const area = box(0, 0, 100, 100, corner);
  return (
    fill(area, blend(52, '#FFA48C', '#F46F69', '#DE5573')) +
    fill(area, radiate(['#FFD9B0', '#FFD9B000'], 0.2, 0.05, 0.7), 0.5)
  );
};
const cream = '#FFFCF9';
const petals = '#FFEBDD';

const square = (file: string, side: number, ...drawing: string[]): Picture => ({
  svg: picture(100, 100, ...drawing),
  file: branding + file,
  width: side,
  height: side,
});

/** Drawn in its own frame, so that the launch splash takes over from it without a jump. */
const systemSplash = (file: string, { home, logo }: Palette): Picture => ({
  svg: picture(symbolFrame, symbolFrame, symbol(home.ink, logo.accent)),
  file: branding + file,
  width: 576,
  height: 576,
});

await renderPictures([
  square('launcher-icon.png', 1024, sunset(), centred(0.6, cream, petals)),
  square('kelva-launcher-icon-ui.webp', 320, sunset(), centred(0.6, cream, petals)),
  square('favicon.png', 96, sunset(24), centred(0.7, cream, petals)),
  // Android shows the middle two thirds of an adaptive icon, in a shape of the phone's choice.
  square('adaptive-background.png', 432, sunset()),
  square('adaptive-foreground.png', 432, centred(0.42, cream, petals)),
  square('adaptive-monochrome.png', 432, centred(0.42, '#FFFFFF', '#FFFFFF')),
  square('notification-icon.png', 96, centred(0.92, '#FFFFFF', '#FFFFFF')),
  systemSplash('splash-symbol.png', lightColors),
  systemSplash('splash-symbol-dark.png', darkColors),
]);
