/*
 * Builds one string of SVG in which later pieces cover earlier ones: the wrapped body, then the
 * hood, then the face with its details. The outlines share one origin, but the features are placed
 * against the face.
 */
import { blush, cream, hair, lips, skin, type Tones } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, place, stroke } from '../kit/paint';

/** A baby wrapped in a cloth, its head to the right; 270 long, the middle at the origin. */
export function baby(cloth: Tones = cream): string {
  const wrap = shape('-140,20 -110,-40 -30,-66 50,-64 120,-70 150,-20 130,50 60,74 -30,72 -110,60');
  // Larger than the face on all sides, so that painting the face over it leaves a rim of cloth.
  const hood = shape('40,-56 84,-84 136,-64 150,-10 128,48 76,60 40,30 26,-14');
  // The features are placed at 88,-10, so a line that starts at 10,1 lands at 98,-9. Hair and
  // cheeks are given from the baby's own origin: whoever moves the face has to move them too.
  const face = ellipse(88, -12, 42, 45);
  return [
    fill(wrap, blend(60, cloth.light, cloth.shade)),
    inside(
      wrap,
      fill(limb('-120,30,0 -40,-10,16 30,-50,0'), cloth.shade, 0.6),
      fill(limb('-90,60,0 0,26,16 50,10,0'), cloth.shade, 0.6),
    ),
    fill(hood, blend(40, cloth.light, cloth.base)),
    fill(face, blend(30, skin.base, skin.light)),
    inside(
      face,
      fill(shape('40,-70 140,-70 134,-34 88,-44 44,-30'), hair.light, 0.5),
      blur(5, fill(ellipse(66, 4, 10, 7), blush, 0.5), fill(ellipse(110, 4, 10, 7), blush, 0.5)),
    ),
    place(
      { x: 88, y: -10 },
      stroke(line('-26,0 -18,5 -10,1'), hair.shade, 3),
      stroke(line('10,1 18,5 26,0'), hair.shade, 3),
      stroke(line('-6,19 0,21 6,19'), lips, 3),
    ),
  ].join('');
}
