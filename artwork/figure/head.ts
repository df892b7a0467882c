import { blush, hair, lips, skin } from '../kit/colours';
import { ellipse, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, stroke } from '../kit/paint';

/**
 * A woman's head with lowered eyes, turned a little to the right; mirror it for the left.
 * The origin lies between the eyes, the face is about 140 wide and 205 high.
 */
export function turnedHead(): string {
  const back =
    '-10,-124 62,-104 92,-40 88,30 74,90 40,124 0,100 -40,134 -84,104 -106,40 -108,-40 -74,-104';
  const face =
    '-10,-100 46,-86 66,-40 66,0 70,32 57,74 32,101 12,106 -14,97 -52,64 -74,20 -74,-28 -56,-80';
  const nearLock = '26,-106! -30,-108 -84,-70 -106,10 -96,80 -66,112 -72,50 -60,-2 -26,-44 22,-72';
  const farLock = '14,-106! 56,-98 84,-56 88,0 80,40 71,10 67,-24 50,-52 18,-74';
  return [
    fill(shape(back), blend(90, hair.light, hair.base)),
    fill(shape(face), blend(20, skin.base, skin.light)),
    inside(
      shape(face),
      blur(
        10,
        fill(ellipse(-20, 52, 20, 13), blush, 0.4),
        fill(ellipse(56, 51, 14, 13), blush, 0.4),
      ),
      blur(
        8,
        fill(
          shape('-90,-100 80,-100 76,-50 44,-64 20,-72 -20,-56 -48,-10 -60,80 -100,80'),
          skin.shade,
          0.5,
        ),
      ),
    ),
    fill(shape(nearLock), blend(100, hair.light, hair.base)),
    fill(shape(farLock), blend(80, hair.light, hair.base)),
    stroke(line('-35,22 -18,31 1,27'), hair.shade, 4.2),
    stroke(line('36,27 49,30 61,22'), hair.shade, 4.2),
    stroke(line('-38,-6 -19,-13 3,-8'), hair.base, 3.8, 0.7),
    stroke(line('34,-9 48,-13 62,-6'), hair.base, 3.8, 0.7),
    stroke(line('25,30 33,49 25,54'), skin.shade, 3.8),
    stroke(line('7,76 20,80 33,75'), lips, 4.2),
  ].join('');
}
