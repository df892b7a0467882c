export const ROW_HEIGHT = 52;

/** The whole numbers of a wheel, each a row, the smallest at the top. */
export type WheelRange = { min: number; max: number };

const limited = (value: number, { min, max }: WheelRange) => Math.min(max, Math.max(min, value));

/** How far the wheel is scrolled when the value's row stands in the middle. */
export const offsetOf = (value: number, range: WheelRange): number =>
  (limited(value, range) - range.min) * ROW_HEIGHT;

/** The value of the row nearest to the middle; halfway between two it is the larger one. */
export const valueAt = (offset: number, range: WheelRange): number =>
  limited(range.min + Math.round(offset / ROW_HEIGHT), range);
