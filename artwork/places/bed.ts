/*
 * Draws bedding as a shaded outline with soft creases clipped to it. The pillow is centred on the
 * origin, so a caller has to move it into position, whereas the mattress takes its height directly
 * in picture coordinates.
 */
import { cream, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside } from '../kit/paint';

export function pillow(tones: Tones = cream): string {
  const body = shape(
    '-176,-60 -160,-94 -110,-100 0,-94 110,-100 160,-94 176,-60 168,0 176,60 160,94 110,100 0,94 -110,100 -160,94 -176,60 -168,0',
  );
  return [
    fill(body, blend(60, tones.light, tones.shade)),
    inside(
      body,
      fill(limb('-150,-90,0 -110,-40,14 -80,-30,0'), tones.shade, 0.6),
      fill(limb('150,90,0 110,50,14 70,44,0'), tones.deep, 0.25),
    ),
  ].join('');
}

/** The top of a mattress across the picture, its far edge at the given height. */
export function mattress(y: number, tones: Tones): string {
  // The two "!" corners keep the bottom edge straight; the far edge rises by 6 in the middle.
  const sheet = shape(
    `-500,${y + 20} 0,${y} 540,${y - 6} 1100,${y} 1600,${y + 20} 1600,1500! -500,1500!`,
  );
  return [
    fill(sheet, blend(90, tones.light, tones.base)),
    inside(
      sheet,
      fill(limb(`-100,${y + 330},0 300,${y + 270},26 620,${y + 330},0`), tones.shade, 0.35),
      fill(limb(`600,${y + 420},0 900,${y + 330},26 1200,${y + 360},0`), tones.shade, 0.35),
    ),
  ].join('');
}
