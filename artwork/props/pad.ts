import { cream, lilac, rose } from '../kit/colours';
import { box, limb, shape } from '../kit/curves';
import { blend, fill, inside, stroke } from '../kit/paint';

/** A sanitary pad lying flat, its middle at the origin; 360 long, 170 wide with its wings. */
export function pad(): string {
  const body = shape(
    '-180,0 -160,-52 -80,-50 0,-44 80,-50 160,-52 180,0 160,52 80,50 0,44 -80,50 -160,52',
  );
  const wings = shape('-54,-40 -40,-84 0,-90 40,-84 54,-40 54,40 40,84 0,90 -40,84 -54,40');
  return [
    fill(wings, blend(60, lilac.light, lilac.base)),
    fill(body, blend(60, '#FFFFFF', cream.light, '#EADFEA')),
    stroke(shape('-140,0 -120,-30 0,-24 120,-30 140,0 120,30 0,24 -120,30'), lilac.base, 4, 0.6),
  ].join('');
}

/** A small cloth pouch with two wrapped pads looking out; it stands on the origin, 240 wide. */
export function pouch(): string {
  const body = shape('-112,-130! 112,-130! 122,-70 118,-14 92,0 -92,0 -118,-14 -122,-70');
  return [
    fill(box(-76, -190, 78, 110, 12), blend(60, lilac.light, lilac.base)),
    fill(box(6, -174, 78, 100, 12), blend(60, '#FFFFFF', cream.shade)),
    fill(body, blend(40, rose.light, rose.base)),
    inside(body, fill(limb('-90,0,0 -70,-70,14 -84,-130,0'), rose.shade, 0.4)),
    stroke('M-112 -130H112', rose.shade, 12),
    fill(limb('104,-128,8 128,-112,12 124,-92,12'), cream.base),
  ].join('');
}
