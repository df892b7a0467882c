import { blush, hair, lips, skin, type Tones } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, stroke } from '../kit/paint';

/** The hair that falls behind the neck; everything here has its origin between the eyes. */
export function hairBehind(tones: Tones = hair): string {
  const fall = shape(
    '-6,-130 62,-112 94,-50 92,20 90,90 70,150 0,180 -70,170 -100,100 -108,20 -108,-50 -76,-110',
  );
  return fill(fall, blend(90, tones.light, tones.base));
}

/**
 * A woman's face with lowered eyes and the hair around it, turned a little to the right;
 * mirror it for the left. The face is about 140 wide and 205 high.
 */
export function turnedHead(tones: Tones = hair): string {
  const face = shape(
    '-10,-100 46,-86 66,-40 66,0 70,30 58,72 33,100 13,106 -12,98 -46,66 -68,20 -74,-28 -56,-80',
  );
  const nearLock = shape(
    '28,-106! -30,-114 -88,-76 -110,0 -108,70 -96,130 -72,156 -58,110 -58,66 -65,16 -50,-24 -18,-54 20,-74',
  );
  const farLock = shape(
    '16,-108! 60,-100 88,-56 92,0 88,60 74,112 66,60 70,10 64,-26 48,-52 18,-75',
  );
  return [
    fill(face, blend(20, skin.base, skin.light)),
    inside(
      face,
      blur(
        10,
        fill(ellipse(-18, 52, 20, 13), blush, 0.4),
        fill(ellipse(56, 51, 14, 13), blush, 0.4),
      ),
      blur(
        8,
        fill(
          shape('-90,-100 80,-100 76,-50 44,-64 20,-72 -14,-54 -44,-10 -54,80 -100,80'),
          skin.shade,
          0.5,
        ),
      ),
    ),
    fill(nearLock, blend(100, tones.light, tones.base)),
    fill(farLock, blend(80, tones.light, tones.base)),
    fill(limb('16,-92,0 -44,-76,7 -86,0,8 -86,90,0'), tones.light, 0.7),
    fill(limb('6,-84,0 -40,-60,5 -70,-6,5 -72,50,0'), tones.light, 0.5),
    stroke(line('-35,21 -18,30 1,26'), hair.shade, 4.2),
    stroke(line('36,26 49,29 60,21'), hair.shade, 4.2),
    fill(limb('-40,-5,2 -20,-14,5 4,-8,3'), tones.base, 0.75),
    fill(limb('34,-9,3 48,-14,5 62,-7,2'), tones.base, 0.75),
    stroke(line('26,30 33,48 25,53'), skin.shade, 3.6),
    stroke(line('7,75 20,79 33,74'), lips, 4),
  ].join('');
}
