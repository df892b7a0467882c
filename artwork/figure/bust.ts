import { skin, type Tones } from '../kit/colours';
import { shape } from '../kit/curves';
import { blend, fill, type Placement, place } from '../kit/paint';
import { turnedHead } from './head';
import { looseScarf } from './scarf';

/**
 * Head, neck and shawl of a woman who looks down to her right-hand side. Shoulders and
 * sleeves are drawn between the two, so that the shawl falls over them.
 */
export function bust(at: Placement, scarf: Tones, nod = 6): { head: string; shawl: string } {
  const shawl = looseScarf(scarf);
  const neck = shape('-45,60 -45,130 -62,174 9,212 71,174 45,130 42,66');
  return {
    head: [
      place(at, shawl.behind, fill(neck, blend(90, skin.shade, skin.base))),
      place({ ...at, turn: (at.turn ?? 0) + nod }, turnedHead()),
    ].join(''),
    shawl: place(at, shawl.over),
  };
}
