import { useEffect, useEffectEvent } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { closeSheets } from '@/core/navigation/closeSheets';
import { openScreen } from '@/core/navigation/openScreen';
import { onboardingRouteAllowed } from '@/core/navigation/screenAccess';
import { clearTappedNotification, useTappedNotification } from '@/platform/localNotifications';
import { notificationTarget } from './notificationTarget';

/** The tap that was answered last. */
let answered: string | undefined;

/** Goes where the notification leads that she tapped last. */
export function useTappedReminder() {
  const tapped = useTappedNotification();
  const tappedId = tapped?.id;
  const open = useEffectEvent(() => {
    if (!tapped || tapped.id === answered) return;
    answered = tapped.id;
    const target = notificationTarget(tapped);
    if (target) {
      closeSheets();
      const isOpen =
        useAppStore.getState().phase === 'authenticated' ||
        onboardingRouteAllowed(target.pathname.split('/').at(-1) ?? '');
      // Until her setup is done there is nothing to log, but she can switch off what rings.
      openScreen(isOpen ? target : '/(app)/reminders');
    }
    clearTappedNotification();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tap is answered once.
  useEffect(open, [tappedId]);
}
