import type { CyclePrediction } from 'domain/api/cycle';
import { gestationalAge, pregnancyAnchor } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { datingSummary } from '../dating/datingSummary';
import { datingIn } from '../setup/stepAnswer';

type Estimate = { title: string; date?: string };

function estimateOf(
  mode: ExperienceMode,
  forecast: CyclePrediction | undefined,
  answers: ProfileAnswers,
  today: DateKey,
): Estimate {
  if (mode === 'pregnancy') {
    const anchor = pregnancyAnchor(accountContext(mode, encodeAccountAnswers(answers)));
    const dated = gestationalAge(anchor, today) !== null;
    return {
      title: 'زمان بارداری',
      date: dated ? datingSummary(datingIn(answers), today) : undefined,
    };
  }
  if (mode === 'ttc') {
    const window = forecast?.fertileWindow;
    const ahead = window && window.end >= today;
    return {
      title: 'بازهٔ باروری تخمینی',
      date: ahead ? formatDateRange(window) : undefined,
    };
  }
  return forecast?.periodStart
    ? { title: 'پریود بعدی، احتمالاً حدود', date: formatDateKey(forecast.periodStart) }
    : { title: 'زمان تخمینی پریود بعدی' };
}

/** What she would be reminded of, as far as it is known. */
export function reminderEstimate(
  mode: ExperienceMode,
  forecast: CyclePrediction | undefined,
  answers: ProfileAnswers,
  today: DateKey,
  cycleFailed: boolean,
): Estimate & { notice: string } {
  const estimate = estimateOf(mode, forecast, answers, today);
  const unknown = cycleFailed
    ? 'دریافت نتیجه انجام نشد. انتخابت ذخیره می‌شود؛ تا دریافت اطلاعات کافی، اعلانی برای این تخمین تنظیم نمی‌شود.'
    : 'فعلاً زمان مشخصی نداریم. انتخابت ذخیره می‌شود؛ تا ثبت اطلاعات کافی، اعلانی برای این تخمین تنظیم نمی‌شود.';
  return {
    ...estimate,
    notice: estimate.date
      ? 'این زمان تخمینی است و ممکن است با زمان واقعی فرق کند. ساعت و متن اعلان را از یادآورها می‌توانی تغییر بدهی.'
      : unknown,
  };
}
