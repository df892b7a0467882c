import { skin } from '../kit/colours';
import { limb, line } from '../kit/curves';
import { fill, stroke } from '../kit/paint';

/** Hands are drawn from the wrist at the origin, pointing to the right, thumb up. */
export function restingHand(): string {
  return [
    fill(limb('4,-16,22 34,-36,18 58,-40,13'), skin.base),
    fill(limb('40,22,20 78,30,15 98,33,12'), skin.base),
    fill(limb('44,11,22 92,17,17 115,21,13'), skin.base),
    fill(limb('46,-2,23 96,2,18 123,8,14'), skin.base),
    fill(limb('46,-14,23 90,-13,18 116,-7,14'), skin.base),
    fill(limb('-6,0,42 24,2,54 56,4,54'), skin.base),
    stroke(line('62,-6 92,-5 112,0'), skin.shade, 2, 0.6),
    stroke(line('62,7 92,10 112,14'), skin.shade, 2, 0.6),
    stroke(line('60,19 82,24 98,27'), skin.shade, 2, 0.6),
  ].join('');
}

/** A hand closed around something slim, seen from the back of its fingers. */
export function closedHand(): string {
  return [
    fill(limb('-6,0,42 24,0,52 44,0,50'), skin.base),
    fill(limb('40,22,20 66,24,18 60,26,16'), skin.base),
    fill(limb('44,9,22 78,10,19 70,12,16'), skin.base),
    fill(limb('46,-5,22 82,-5,19 74,-3,16'), skin.base),
    fill(limb('44,-19,21 78,-21,18 70,-19,15'), skin.base),
    fill(limb('10,-18,22 40,-36,17 66,-36,13'), skin.base),
    stroke(line('56,-12 78,-13'), skin.shade, 2, 0.6),
    stroke(line('56,2 80,3'), skin.shade, 2, 0.6),
    stroke(line('54,16 74,17'), skin.shade, 2, 0.6),
  ].join('');
}
