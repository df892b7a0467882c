import { hair, skin, type Tones } from '../kit/colours';
import { shape } from '../kit/curves';
import { blend, fill, type Placement, place } from '../kit/paint';
import { hairBehind, turnedHead } from './head';
import type { Shawl } from './scarf';

/**
 * Head, neck and shawl of a woman who looks down to her right-hand side. Shoulders and
 * sleeves are drawn between the two, so that the shawl falls over them.
 */
export function bust(
  at: Placement,
  shawl: Shawl,
  nod = 6,
  hairTones: Tones = hair,
): { head: string; shawl: string } {
  const neck = shape('-45,60 -45,130 -62,174 9,212 71,174 45,130 42,66');
  const nodding = { turn: nod };
  return {
    head: place(
      at,
      shawl.behind,
      place(nodding, hairBehind(hairTones)),
      fill(neck, blend(90, skin.shade, skin.base)),
      place(nodding, turnedHead(hairTones)),
    ),
    shawl: place(at, shawl.over),
  };
}
