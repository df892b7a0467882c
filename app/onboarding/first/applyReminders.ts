import type { ExperienceMode } from 'domain/experience';
import { onboardingFlow } from '@/core/answers/flow';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { showDialog } from '@/platform/dialogs';
import { canRing } from '@/platform/localNotifications';
import { phoneOnlyMessage } from '@/reminders/refusal';
import { useReminders } from '@/reminders/remindersStore';
import { withSetupAnswers } from '@/reminders/setupReminders';
import { answerKey } from '../setup/stepAnswer';

/** Turns the answer that she gave last into the phone's reminder, while Today is shown already. */
export async function applyReminders(mode: ExperienceMode, answers: ProfileAnswers) {
  const step = onboardingFlow(mode).find(({ requestPermission }) => requestPermission);
  const answer = step && answers[answerKey(step)]?.[0];
  if (!answer) return;
  const wanted = answer === step.choices?.[0];
  const tell = (message: string) => showDialog({ title: 'اطلاعات ذخیره شد', message });
  // Known from the start, so that it is said before Today's tour begins.
  if (wanted && !canRing) tell(phoneOnlyMessage);
  try {
    await useReminders.getState().load();
    const { status, update } = useReminders.getState();
    if (status !== 'ready') throw new Error('REMINDERS_NOT_READY');
    const isKept = await update((settings) => withSetupAnswers(settings, answers));
    // The first load has turned on what she accepted, so that the change alone asks for no permission.
    const isSilent = wanted && useReminders.getState().permission !== 'granted';
    if (!isKept || isSilent) throw new Error('REMINDER_REFUSED');
  } catch {
    if (canRing) tell('یادآوری تنظیم نشد. می‌توانی از بخش یادآورها دوباره تنظیمش کنی.');
  }
}
