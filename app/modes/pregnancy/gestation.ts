import type { AccountContext } from 'domain/api/account';
import { gestationalAge, longestPregnancyDays, pregnancyAnchor } from 'domain/cycle/pregnancy';
import { type DateKey, dateDay } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';

/** Today's place in the pregnancy. */
export type PregnancyCurrent = { week: number; extra: number; dueLabel: string };

type Gestation = {
  /** She recorded a date, whether or not it can be right. */
  dated: boolean;
  /** Nothing while the date is missing or does not fit today. */
  current?: PregnancyCurrent;
  misfit?: boolean;
};

export function gestationOn(today: DateKey, context: AccountContext | null | undefined): Gestation {
  const anchor = context?.mode === 'pregnancy' ? pregnancyAnchor(context) : undefined;
  if (dateDay(anchor) === null) return { dated: anchor !== undefined };
  const age = gestationalAge(anchor, today);
  if (!age || age.elapsed > longestPregnancyDays) return { dated: true, misfit: true };
  const { weeks, days, dueDate } = age;
  return { dated: true, current: { week: weeks, extra: days, dueLabel: formatDateKey(dueDate) } };
}
