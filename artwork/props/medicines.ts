import { cream, lilac, peach, rose, type Tones } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { blend, fill, place, radiate, stroke } from '../kit/paint';

export function tablet(tones: Tones = cream): string {
  return [
    fill(ellipse(0, 5, 40, 30), tones.deep, 0.8),
    fill(ellipse(0, 0, 40, 30), blend(60, '#FFFFFF', tones.light, tones.shade)),
    stroke('M-24 -12L24 12', tones.shade, 4),
  ].join('');
}

/** A blister pack, its middle at the origin; a missing tablet leaves a torn hollow. */
export function blisterPack(
  columns: number,
  rows: number,
  empty: number[] = [],
  pill = rose,
): string {
  const [width, height] = [columns * 58 + 34, rows * 58 + 34];
  const hollows = Array.from({ length: columns * rows }, (_, i) => {
    const x = ((i % columns) - (columns - 1) / 2) * 58;
    const y = (Math.floor(i / columns) - (rows - 1) / 2) * 58;
    return empty.includes(i)
      ? fill(ellipse(x, y, 20), '#8F86A0', 0.55) + stroke(ellipse(x, y, 21), '#FFFFFF', 3, 0.8)
      : fill(ellipse(x, y, 22), '#FFFFFF', 0.7) +
          fill(ellipse(x, y, 16), radiate([pill.light, pill.base], 0.65, 0.3, 0.8));
  });
  return [
    fill(
      box(-width / 2, -height / 2, width, height, 20),
      blend(40, '#F4F2F8', '#CFC9DC', '#EDEAF3', '#BDB4CE'),
    ),
    ...hollows,
  ].join('');
}

/** A small medicine bottle standing on the origin, 130 wide and 230 high. */
export function medicineBottle(): string {
  return [
    fill(
      shape('-40,-176! 40,-176! 65,-150 65,-10 56,0 -56,0 -65,-10 -65,-150'),
      blend(10, '#B9794F', '#E2AA78', '#A9663F'),
    ),
    fill(box(-65, -122, 130, 84, 4), cream.light),
    fill(limb('-30,-94,10 30,-94,10'), lilac.base),
    fill(limb('-30,-68,8 8,-68,8'), peach.base),
    fill(box(-46, -226, 92, 54, 10), blend(10, '#FFFFFF', cream.shade)),
  ].join('');
}

/** A laboratory tube with a little blood in it, standing on the origin, 240 high. */
export function testTube(): string {
  return place(
    {},
    fill(box(-26, -220, 52, 220, 26), '#FFFFFF', 0.8),
    fill(box(-20, -120, 40, 114, 20), blend(0, rose.shade, rose.deep)),
    fill(box(-32, -240, 64, 40, 8), lilac.shade),
  );
}
