import { cream, plum, rose, sage } from '../kit/colours';
import { box, ellipse } from '../kit/curves';
import { blend, fill, stroke } from '../kit/paint';

/** Colours of the marked days of a month, by day from 0; read from the right, as she does. */
type DayMarks = Record<number, string>;

/** Where a day stands on the leaf. */
export const placeOfDay = (day: number) => ({
  x: 122 - (day % 7) * 40.5,
  y: -52 + Math.floor(day / 7) * 44,
});

/** A calendar leaf with a day in each dot; its middle at the origin, 330 wide, 340 high. */
export function calendarLeaf(marks: DayMarks, heading = rose.base): string {
  const days = Array.from({ length: 30 }, (_, day) => {
    const { x, y } = placeOfDay(day);
    const mark = marks[day];
    return fill(ellipse(x, y, mark ? 16 : 9), mark ?? cream.shade);
  });
  return [
    fill(box(-165, -158, 330, 336, 26), plum.deep, 0.12),
    fill(box(-165, -170, 330, 340, 26), blend(60, '#FFFFFF', cream.light, cream.base)),
    fill('M-165 -144a26 26 0 0 1 26 -26H139a26 26 0 0 1 26 26V-100H-165Z', heading),
    ...[-90, 0, 90].map((x) => stroke(`M${x} -186V-150`, plum.shade, 11)),
    ...days,
  ].join('');
}

export const fertileDays: DayMarks = {
  10: sage.base,
  11: sage.base,
  12: sage.base,
  13: sage.base,
  14: sage.base,
  15: '#2F8A7F',
};
