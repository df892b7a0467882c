import { cream, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, stroke } from '../kit/paint';

/** A round cup, the origin in the middle of its rim; 130 wide, 120 high. */
export function cup(tones: Tones = cream, drink = '#8A5348'): string {
  return [
    stroke('M56 22C110 14 108 84 46 82', tones.shade, 15),
    fill(
      shape('-65,0! 65,0! 62,60 42,104 0,116 -42,104 -62,60'),
      blend(15, tones.base, tones.light, tones.shade),
    ),
    fill(shape('-65,0 0,-13 65,0 0,13'), tones.shade),
    fill(shape('-56,1 0,-8 56,1 0,10'), drink),
  ].join('');
}

/** Warm air rising from the origin, about 150 high. */
export function steam(colour = '#FFFFFF'): string {
  const threads = [
    '-26,0,0 -40,-40,11 -18,-80,13 -34,-130,0',
    '14,-10,0 0,-56,13 26,-100,15 8,-164,0',
    '46,0,0 40,-36,9 56,-70,10 46,-108,0',
  ];
  return threads.map((thread) => fill(limb(thread), colour, 0.6)).join('');
}
