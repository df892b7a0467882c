import { useAccountStore } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { report } from '@/core/loading/report';
import { onForegroundChange } from '@/platform/foreground';

let askedAt = Date.now();

/**
 * Another phone may have ended her pregnancy, or deleted her data or the whole account. Asked once a
 * minute at most, and only while the tabs are in view: a form over them is hers to finish first.
 * After a failure at once: a change whose reply got lost was kept.
 */
export function followAccount() {
  const ask = (active: boolean) => {
    const hasFailed = useAccountStore.getState().error !== undefined;
    if (!active || (!hasFailed && Date.now() - askedAt < 60_000)) return;
    askedAt = Date.now();
    useAppStore.getState().hydrate().catch(report);
  };
  ask(true);
  return onForegroundChange(ask);
}
