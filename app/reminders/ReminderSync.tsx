import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsCompanion } from '@/core/accountStore';
import { useAppStore } from '@/core/appStore';
import { closeSheets } from '@/core/closeSheets';
import { openScreen } from '@/core/openScreen';
import { pushRepository } from '@/core/pushRepository';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { onForegroundChange } from '@/platform/foreground';
import { clearTappedNotification, useTappedNotification } from '@/platform/localNotifications';
import { notificationTarget } from './notificationTarget';
import { useReminders } from './remindersStore';

/** A burst of changes leads to one planning, this long after the last of them. */
const SETTLE_MS = 400;

/** Keeps the phone's reminders in step with her cycle, her mode, her answers and the permission. */
function keepReminders() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const { load, sync, refreshPermission } = useReminders.getState();
  const planSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(() => sync().catch(() => {}), SETTLE_MS);
  };

  load()
    .then(planSoon)
    .catch(() => {});
  const ends = [
    cycleJournalRepository.subscribe(planSoon),
    useAppStore.subscribe((now, before) => {
      if (now.experience !== before.experience || now.profileAnswers !== before.profileAnswers)
        planSoon();
    }),
    onForegroundChange((active) => {
      if (!active) return;
      refreshPermission().catch(() => {});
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

  const tapped = useTappedNotification();
  const tappedId = tapped?.id;
  const handled = useRef<string>(undefined);
  const open = useEffectEvent(() => {
    if (!tapped || tapped.id === handled.current) return;
    handled.current = tapped.id;
    const target = notificationTarget(tapped);
    if (target) {
      closeSheets();
      openScreen(target);
    }
    clearTappedNotification();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tap is answered once.
  useEffect(open, [tappedId]);
  return null;
}
