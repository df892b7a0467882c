import type { CycleSnapshot } from 'domain/api/cycle';
import { outlookOn } from 'domain/cycle/nextPeriod';
import { toUiDigits } from 'domain/digits';
import { insteadOfForecastIn } from 'domain/life/meanings';

export const estimatePassed = 'موعد تخمینی گذشته است. برای ادامه، ثبت پریود را به‌روز کن.';
export const notStartedYet = 'هنوز پریود تازه‌ای شروع نشده.';

const limitations = [
  [
    'outside_calendar_range',
    'برای این طول چرخه، تخمین تقویمی PMS و تخمک‌گذاری نمایش داده نمی‌شود. ثبت‌هایت در دسترس‌اند.',
  ],
  ['variable_cycle', 'با تغییرپذیری چرخه، زمان این روزها را نمی‌توانیم با دقت کافی تخمین بزنیم.'],
  [
    'after_hormonal_method',
    'بعد از روش هورمونی، این روزها را پس از اولین پریود طبیعی‌ات تخمین می‌زنیم.',
  ],
  ['period_estimate_elapsed', 'این روزها را بعد از شروع پریود بعدی دوباره تخمین می‌زنیم.'],
  ['cycle_too_short_for_calendar_rule', 'روش تقویمی برای طول چرخهٔ ثبت‌شده قابل استفاده نیست.'],
] as const;

/** Why ovulation, fertile days and PMS are not shown. */
export function phaseLimitation(codes: readonly string[] = []): string {
  const found = limitations.find(([code]) => codes.includes(code));
  return found?.[1] ?? 'برای این حالت یا اطلاعات فعلی، تخمین در دسترس نیست.';
}

const forecastsOff = 'پیش‌بینی چرخه را خاموش کرده‌ای. ثبت علائم و مرور تاریخچه در دسترس است.';

/** What stands where her next period would, and why; undefined while one is foreseen. */
export function insteadOfForecast(snapshot: CycleSnapshot): string | undefined {
  const { life, personalization, prediction } = snapshot;
  const instead = insteadOfForecastIn(life);
  if (instead) return instead;
  if (personalization?.forecastEnabled === false) return forecastsOff;
  const outlook = outlookOn(snapshot, prediction.generatedOn)?.kind;
  if (outlook === 'notStarted') return notStartedYet;
  return outlook === 'forgotten' ? estimatePassed : undefined;
}

/** What the forecast rests on, in one line. */
export function predictionSource(snapshot: CycleSnapshot): string {
  const { prediction, personalization } = snapshot;
  switch (prediction.source) {
    case 'initial':
      return 'تخمین اولیه · فرض چرخهٔ 28 روزه';
    case 'history':
      return `بر اساس ${toUiDigits(prediction.sampleCount)} چرخهٔ ثبت‌شده`;
    case 'earlier_history':
      return 'بر اساس چرخه‌های پیش از بارداری';
    case 'self_report':
      return personalization?.cycleMode === 'manual'
        ? 'بر اساس انتخاب دستی تو'
        : 'بر اساس طول چرخه‌ای که گفته‌ای';
    default:
      return insteadOfForecast(snapshot) ?? 'ثبت و پیگیری چرخه';
  }
}
