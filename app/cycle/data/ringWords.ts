import type { CyclePrediction } from 'domain/api/cycle';
import type { CalendarDayKind } from 'domain/cycle/dayKinds';
import { daysToPeriod, isPeriodForgotten } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { estimatePassed } from './predictionTexts';

/** How far the next period is from a day. */
export function ringHeadline(
  day: DateKey,
  prediction: Pick<CyclePrediction, 'periodStart' | 'window' | 'estimatedLength'>,
  farDate: (day: DateKey) => string,
): string {
  const { periodStart } = prediction;
  const distance = daysToPeriod(prediction, day);
  if (distance === null || !periodStart) return 'تخمین پریود بعدی هنوز آماده نیست';
  if (isPeriodForgotten(prediction, day)) return estimatePassed;
  if (distance < 0) return `${toUiDigits(-distance)} روز از شروع تخمینی پریود گذشته`;
  if (distance === 0) return 'شروع تخمینی پریود بعدی';
  if (distance === 7) return 'حدود یک هفته تا پریود بعدی';
  if (distance % 7 === 0) return `حدود ${toUiDigits(distance / 7)} هفته تا پریود بعدی`;
  if (distance <= 13) return `حدود ${toUiDigits(distance)} روز تا پریود بعدی`;
  return `پریود بعدی حدود ${farDate(periodStart)}`;
}

const articles = {
  cycle: { articleId: 'KQ001', title: 'چرخه قاعدگی چگونه کار می‌کند؟' },
  estimate: { articleId: 'KQ002', title: 'بازه تخمینی پریود در کلوا چه معنایی دارد؟' },
  pms: { articleId: 'KQ007', title: 'علائم پیش از پریود و PMDD چه تفاوتی دارند؟' },
  fertile: { articleId: 'KQ027', title: 'تخمک‌گذاری و پنجره باروری چه معنایی دارند؟' },
};

export type RingLink = { label: string; articleId: string; title: string };
type DayFacts = { periodEstimate: boolean; pms: boolean; ovulation?: DateKey | null };

/** What to read about a day of the dial. */
export function ringLink(day: DateKey, kind: CalendarDayKind, facts: DayFacts): RingLink {
  const { periodEstimate, pms, ovulation } = facts;
  if (periodEstimate && kind !== 'period')
    return { label: 'دربارهٔ بازهٔ تخمینی پریود', ...articles.estimate };
  if (kind === 'ovulation') return { label: 'روز احتمالی تخمک‌گذاری', ...articles.fertile };
  if (kind === 'fertile') return { label: 'روز احتمالی باروری', ...articles.fertile };
  if (pms) return { label: 'دربارهٔ PMS', ...articles.pms };
  if (kind === 'period' || (ovulation && day < ovulation))
    return { label: 'دربارهٔ فاز فولیکولار', ...articles.cycle };
  if (ovulation && day > ovulation) return { label: 'دربارهٔ فاز لوتئال', ...articles.cycle };
  return { label: 'دربارهٔ چرخهٔ قاعدگی', ...articles.cycle };
}
