import type { CyclePrediction } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { forecastPause } from '@/cycle/data/predictionTexts';
import { datingSummary } from '../dating/datingSummary';
import { datingIn } from './stepAnswer';

/** The one estimate that matters in a mode, or why there is none. */
export function estimateLine(
  mode: ExperienceMode,
  forecast: CyclePrediction | undefined,
  answers: ProfileAnswers,
  today: DateKey,
): string {
  if (mode === 'pregnancy') return datingSummary(datingIn(answers), today);
  const pause = forecast && forecastPause(forecast);
  if (pause) return pause;
  if (mode === 'ttc') {
    const window = forecast?.fertileWindow;
    return window
      ? `پنجرهٔ باروری تخمینی: ${formatDateRange(window)}`
      : 'برای تخمین روزهای باروری، اطلاعات کافی نداریم.';
  }
  return forecast?.periodStart
    ? `پریود بعدی (تخمینی): ${formatDateKey(forecast.periodStart)}`
    : 'برای تخمین پریود بعدی، اطلاعات کافی نداریم.';
}

/** Why a mode will have no estimates once these answers are saved; undefined when it will. */
export function comingPause(mode: ExperienceMode, answers: ProfileAnswers): string | undefined {
  const { lifeStage } = accountContext(mode, encodeAccountAnswers(answers));
  return forecastPause({
    forecastStatus: lifeStage === 'natural' ? 'available' : 'suspended',
    reasonCodes: [`unsupported_${lifeStage}`],
  });
}
