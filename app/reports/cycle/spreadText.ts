/*
 * Words the spread of a length for the tiles of the hero.
 */
import type { Sentence } from '../kit/Words';

export type Spread = { count: number; min: number; max: number };

/** How much a length varied. */
export function spreadText({ count, min, max }: Spread): Sentence {
  // Comes first, because a single cycle also has equal bounds.
  if (count === 1) return 'از 1 چرخهٔ ثبت‌شده';
  if (min === max) return `در هر ${count} چرخه همین`;
  return ['بین ', { strong: `${min} تا ${max}` }, ` روز، در ${count} چرخه`];
}
