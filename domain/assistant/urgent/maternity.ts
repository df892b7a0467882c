import type { AccountContext } from '../../api/account';
import { gestationalAge, isPregnancy, pregnancyAnchor } from '../../cycle/pregnancy';
import { type DateKey, daysBetween } from '../../dateKeys';

/** Pregnant, in the year after a birth, or in the weeks after a pregnancy that ended otherwise. */
export type Maternity = { stage: 'pregnant' | 'afterBirth' | 'afterLoss'; week?: number };

/** What the app knows of a pregnancy or a birth. */
export function maternityOf(
  context: AccountContext | null | undefined,
  today: DateKey,
): Maternity | undefined {
  if (!context) return undefined;
  if (isPregnancy(context))
    return { stage: 'pregnant', week: gestationalAge(pregnancyAnchor(context), today)?.weeks };
  const { lifeStage, pregnancyExit } = context;
  const daysSince = pregnancyExit ? daysBetween(pregnancyExit.date, today) : Infinity;
  if (pregnancyExit?.reason === 'ended' && daysSince <= 42) return { stage: 'afterLoss' };
  const isRecentBirth = pregnancyExit?.reason === 'birth' && daysSince <= 365;
  return isRecentBirth || lifeStage === 'postpartum' || lifeStage === 'breastfeeding'
    ? { stage: 'afterBirth' }
    : undefined;
}
