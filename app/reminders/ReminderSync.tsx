import { useEffect } from 'react';
import { useIsCompanion } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { pushRepository } from '@/core/backend/pushRepository';
import { report } from '@/core/loading/report';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { onForegroundChange } from '@/platform/foreground';
import { useReminders } from './remindersStore';
import { useTappedReminder } from './useTappedReminder';

/** A burst of changes leads to one planning, this long after the last of them. */
const SETTLE_MS = 400;

/** Keeps the phone's reminders in step with her cycle, her mode, her answers and the permission. */
function keepReminders() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const { load, sync, refreshPermission } = useReminders.getState();
  const planSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(() => sync().catch(report), SETTLE_MS);
  };

  load().then(planSoon);
  const ends = [
    cycleJournalRepository.subscribe(planSoon),
    useAppStore.subscribe((now, before) => {
      if (now.experience !== before.experience || now.profileAnswers !== before.profileAnswers)
        planSoon();
    }),
    onForegroundChange((active) => {
      if (!active) return;
      refreshPermission().catch(report);
      planSoon();
    }),
  ];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}

/** Draws nothing; lives as long as she is in the signed-in area. */
export function ReminderSync() {
  const isCompanion = useIsCompanion();
  useEffect(() => {
    if (!isCompanion) return keepReminders();
    // What rang for a cycle of her own would ring for ever: no page of a companion stops it.
    useReminders.getState().clear();
  }, [isCompanion]);

  useEffect(() => {
    pushRepository.sync().catch(() => {});
    return pushRepository.subscribe();
  }, []);

  useTappedReminder();
  return null;
}
