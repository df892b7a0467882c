import {
  datingAnchor,
  gestationalAge,
  longestPregnancyDays,
  type PregnancyDating,
} from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';

/** How far along she is today, in one line. */
export function datingSummary(dating: PregnancyDating | null | undefined, today: DateKey): string {
  if (!dating || dating.method === 'unknown') return 'زمان بارداری هنوز مشخص نشده';
  const age = gestationalAge(datingAnchor(dating), today);
  if (age && age.elapsed > longestPregnancyDays) return 'موعد زایمان گذشته است';
  return age
    ? `${toUiDigits(age.weeks)} هفته و ${toUiDigits(age.days)} روز (تخمینی)`
    : 'زمان بارداری را بررسی کن';
}
