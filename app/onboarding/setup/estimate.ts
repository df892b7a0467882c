import type { CycleSnapshot } from 'domain/api/cycle';
import { outlookOn } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatDateKey, formatDateRange, formatUnbrokenDate } from 'domain/jalali';
import { insteadOfForecast, phaseLimitation } from '@/cycle/rules/predictionTexts';
import { ringHeadline } from '@/cycle/rules/ringWords';

/** When it will be or, in the words of Today, why that can't be said. */
export type Estimate = { date: string; reason?: undefined } | { date?: undefined; reason: string };

/** How far the next period is. */
export const nextPeriodWords = (snapshot: CycleSnapshot, today: DateKey): string =>
  ringHeadline(today, snapshot, formatUnbrokenDate);

/** The one time that matters in a mode: of the next period, or of the fertile days. */
export function estimateOf(
  mode: ExperienceMode,
  snapshot: CycleSnapshot | undefined,
  today: DateKey,
): Estimate {
  if (!snapshot) return { reason: 'تخمین هنوز آماده نیست.' };
  const instead = insteadOfForecast(snapshot);
  if (instead) return { reason: instead };
  return mode === 'ttc' ? fertileDays(snapshot, today) : nextPeriod(snapshot, today);
}

function fertileDays({ prediction }: CycleSnapshot, today: DateKey): Estimate {
  const { fertileWindow, phaseReasonCodes } = prediction;
  if (!fertileWindow) return { reason: `روزهای باروری: ${phaseLimitation(phaseReasonCodes)}` };
  const range = formatDateRange(fertileWindow);
  return today <= fertileWindow.end
    ? { date: range }
    : { reason: `پنجرهٔ باروری تخمینی این چرخه گذشته است: ${range}` };
}

function nextPeriod(snapshot: CycleSnapshot, today: DateKey): Estimate {
  const { periodStart } = snapshot.prediction;
  const outlook = outlookOn(snapshot, today)?.kind;
  return periodStart && (outlook === 'ahead' || outlook === 'today')
    ? { date: formatDateKey(periodStart) }
    : { reason: nextPeriodWords(snapshot, today) };
}
