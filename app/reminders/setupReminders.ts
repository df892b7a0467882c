/*
 * Carries the answers given during setup into the reminder settings by setting `enabled` on the
 * reminders that were asked about; their times and all other settings pass through. The store
 * applies it to the defaults when the phone holds no settings yet.
 */
import { answerLabels } from '@/core/answers/labels';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { ReminderSetting, ReminderSettings } from './reminderSettings';

/** Switches on or off what she was asked about while setting up the app: one reminder in each mode. */
export function withSetupAnswers(
  settings: ReminderSettings,
  answers: ProfileAnswers,
): ReminderSettings {
  const answered = (setting: ReminderSetting, question: string): ReminderSetting => {
    // A missing or empty answer leaves the setting as it is. Any other label than the one for yes
    // switches it off, and all four questions share that label.
    const answer = answers[`${question}.0`]?.[0];
    return answer ? { ...setting, enabled: answer === answerLabels.periodReminder.true } : setting;
  };
  const { cycle, dailyCheckIn, pregnancyWeek } = settings;
  return {
    ...settings,
    cycle: {
      ...cycle,
      periodStart: answered(cycle.periodStart, 'period-reminder'),
      fertileWindow: answered(cycle.fertileWindow, 'fertile-reminder'),
    },
    dailyCheckIn: answered(dailyCheckIn, 'check-in-reminder'),
    pregnancyWeek: answered(pregnancyWeek, 'pregnancy-reminder'),
  };
}
