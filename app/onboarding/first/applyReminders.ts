import type { ExperienceMode } from 'domain/experience';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { steps } from '@/core/answers/steps';
import { showDialog } from '@/platform/dialogs';
import { canRing } from '@/platform/localNotifications';
import { phoneOnlyMessage } from '@/reminders/refusal';
import type { ReminderSettings } from '@/reminders/reminderSettings';
import { useReminders } from '@/reminders/remindersStore';

const reminderSteps: Record<ExperienceMode, string> = {
  cycle: 'period-reminder',
  ttc: 'fertile-reminder',
  pregnancy: 'pregnancy-reminder',
  perimenopause: 'check-in-reminder',
};

function withReminder(
  settings: ReminderSettings,
  mode: ExperienceMode,
  enabled: boolean,
): ReminderSettings {
  const { cycle, pregnancyWeek, dailyCheckIn } = settings;
  switch (mode) {
    case 'pregnancy':
      return { ...settings, pregnancyWeek: { ...pregnancyWeek, enabled } };
    case 'perimenopause':
      return { ...settings, dailyCheckIn: { ...dailyCheckIn, enabled } };
    case 'ttc':
      return {
        ...settings,
        cycle: { ...cycle, fertileWindow: { ...cycle.fertileWindow, enabled } },
      };
    case 'cycle':
      return { ...settings, cycle: { ...cycle, periodStart: { ...cycle.periodStart, enabled } } };
  }
}

/** Turns the answer that she gave last into the phone's reminder, while Today is shown already. */
export async function applyReminders(mode: ExperienceMode, answers: ProfileAnswers) {
  const id = reminderSteps[mode];
  const answer = answers[`${id}.0`]?.[0];
  if (!answer) return;
  const wanted = answer === steps.find((step) => step.id === id)?.choices?.[0];
  const tell = (message: string) => showDialog({ title: 'اطلاعات ذخیره شد', message });
  // Known from the start, so that it is said before Today's tour begins.
  if (wanted && !canRing) tell(phoneOnlyMessage);
  try {
    await useReminders.getState().load();
    const { status, update } = useReminders.getState();
    if (status !== 'ready') throw new Error('REMINDERS_NOT_READY');
    const isKept = await update((settings) => withReminder(settings, mode, wanted));
    // The first load has turned on what she accepted, so that the change alone asks for no permission.
    const isSilent = wanted && useReminders.getState().permission !== 'granted';
    if (!isKept || isSilent) throw new Error('REMINDER_REFUSED');
  } catch {
    if (canRing) tell('یادآوری تنظیم نشد. می‌توانی از بخش یادآورها دوباره تنظیمش کنی.');
  }
}
