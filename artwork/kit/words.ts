import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const file = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf',
);
const font = `data:font/ttf;base64,${readFileSync(file).toString('base64')}`;

/** Persian words in the app's typeface, centred line by line about x; y is the first baseline. */
export function words(lines: string[], x: number, y: number, size: number, colour: string): string {
  const face = `<style>@font-face{font-family:Words;src:url(${font})}</style>`;
  const style = `font-family="Words" font-size="${size}" text-anchor="middle" direction="rtl" fill="${colour}"`;
  const drawn = lines.map(
    (line, i) => `<text x="${x}" y="${y + i * size * 1.45}" ${style}>${line}</text>`,
  );
  return face + drawn.join('');
}
