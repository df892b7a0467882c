/*
 * Signs her out from the settings, after a question if that costs this phone its lock or
 * reminders. The whole flow runs inside useAction's run, question included.
 */
import { useAppStore } from '@/core/account/appStore';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { startFresh } from '@/core/navigation/startFresh';
import { showDialog } from '@/platform/dialogs';
import { isRinging, useReminders } from '@/reminders/remindersStore';
import { useAppLock } from '../lock/appLockStore';

/** What this phone loses with her session. */
function lossOnPhone(): string | undefined {
  const rings = isRinging(useReminders.getState());
  // Without a lock, reminders alone decide; with neither, undefined means that there is nothing to
  // warn of.
  if (!useAppLock.getState().enabled)
    return rings ? 'یادآورهای این گوشی هم برداشته می‌شوند.' : undefined;
  return rings ? 'قفل و یادآورهای این گوشی هم برداشته می‌شوند.' : 'قفل این گوشی هم برداشته می‌شود.';
}

async function isAgreed(): Promise<boolean> {
  const message = lossOnPhone();
  // Nothing would be lost, so no dialog is shown.
  if (!message) return true;
  const answer = await showDialog({
    title: 'از حساب خارج می‌شوی؟',
    message,
    buttons: [
      { label: 'بی‌خیال', value: 'stay', style: 'cancel' },
      { label: 'خروج از حساب', value: 'leave', style: 'destructive' },
    ],
    dismissable: true,
  });
  // Anything but 'leave' keeps her signed in.
  return answer === 'leave';
}

export function useSignOut() {
  const { busy, run } = useAction();
  const signOut = () =>
    run(async () => {
      if (!(await isAgreed())) return;
      try {
        // The login page opens only after logout has resolved; a rejection skips it and goes to
        // the dialog below.
        await useAppStore.getState().logout();
        startFresh('/(auth)/login');
      } catch (failure) {
        report(failure);
        showDialog({ title: 'خروج انجام نشد', message: 'دوباره تلاش کن.' });
      }
    });
  return { busy, signOut };
}
