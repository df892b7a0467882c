import type { AccountContext } from 'domain/api/account';
import {
  gestationalAge,
  isDue,
  longestPregnancyDays,
  pregnancyAnchor,
} from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';

/** Today's place in the pregnancy. */
export type PregnancyCurrent = { week: number; extra: number; dueLabel: string };

type Gestation = {
  /** She recorded a date, whether or not it can be right. */
  dated: boolean;
  /** Nothing while the date is missing or lies ahead, and once no pregnancy lasts so long. */
  current?: PregnancyCurrent;
  /** The due date has come, however long ago. */
  due: boolean;
};

export function gestationOn(today: DateKey, context: AccountContext | null | undefined): Gestation {
  const anchor = context?.mode === 'pregnancy' ? pregnancyAnchor(context) : undefined;
  const age = gestationalAge(anchor, today);
  if (!age) return { dated: anchor !== undefined, due: false };
  const { weeks, days, dueDate, elapsed } = age;
  const current =
    elapsed <= longestPregnancyDays
      ? { week: weeks, extra: days, dueLabel: formatDateKey(dueDate) }
      : undefined;
  return { dated: true, due: isDue(age), current };
}
