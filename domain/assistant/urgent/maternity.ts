import type { AccountContext } from '../../api/account';
import { gestationalAge, isPregnancy, pregnancyAnchor } from '../../cycle/pregnancy';
import { type DateKey, daysBetween } from '../../dateKeys';

/** Pregnant, or in the year after a birth. */
export type Maternity = { stage: 'pregnant' | 'afterBirth'; week?: number };

/** What the app knows of a pregnancy or a birth. */
export function maternityOf(
  context: AccountContext | null | undefined,
  today: DateKey,
): Maternity | undefined {
  if (!context) return undefined;
  if (isPregnancy(context))
    return { stage: 'pregnant', week: gestationalAge(pregnancyAnchor(context), today)?.weeks };
  const { lifeStage, pregnancyExit } = context;
  const isRecentBirth =
    pregnancyExit?.reason === 'birth' && daysBetween(pregnancyExit.date, today) <= 365;
  return isRecentBirth || lifeStage === 'postpartum' || lifeStage === 'breastfeeding'
    ? { stage: 'afterBirth' }
    : undefined;
}
