import type { CycleSnapshot } from 'domain/api/cycle';
import { gestationalAge, pregnancyAnchor } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { datingSummary } from '../dating/datingSummary';
import { type Estimate, estimateOf } from '../setup/estimate';
import { datingIn } from '../setup/stepAnswer';

type Reminder = { title: string; date?: string; notice: string };

const kept = 'انتخابت ذخیره می‌شود؛ تا وقتی تخمینی نباشد، اعلانی هم نمی‌گیری.';

function weekOf(answers: ProfileAnswers, today: DateKey): Estimate {
  const anchor = pregnancyAnchor(accountContext('pregnancy', encodeAccountAnswers(answers)));
  const summary = datingSummary(datingIn(answers), today);
  return gestationalAge(anchor, today) ? { date: summary } : { reason: summary };
}

function titleOf(mode: ExperienceMode, isDated: boolean): string {
  if (mode === 'pregnancy') return 'زمان بارداری';
  if (mode === 'ttc') return 'بازهٔ باروری تخمینی';
  return isDated ? 'پریود بعدی، احتمالاً حدود' : 'زمان تخمینی پریود بعدی';
}

/** What she would be reminded of, as far as it is known. */
export function reminderEstimate(
  mode: ExperienceMode,
  snapshot: CycleSnapshot | undefined,
  answers: ProfileAnswers,
  today: DateKey,
  cycleFailed: boolean,
): Reminder {
  const isPregnancy = mode === 'pregnancy';
  const { date, reason } = isPregnancy ? weekOf(answers, today) : estimateOf(mode, snapshot, today);
  const title = titleOf(mode, date !== undefined);
  if (date !== undefined)
    return {
      title,
      date,
      notice:
        'این زمان تخمینی است و ممکن است با زمان واقعی فرق کند. ساعت و متن اعلان را از یادآورها می‌توانی تغییر بدهی.',
    };
  const why = cycleFailed && !isPregnancy ? 'دریافت نتیجه انجام نشد' : reason;
  return { title, notice: `${why.replace(/\.$/, '')}. ${kept}` };
}
