import { useAppStore } from '@/core/appStore';
import { onForegroundChange } from '@/platform/foreground';

let askedAt = Date.now();

/**
 * Another phone may have ended her pregnancy, or deleted her data or the whole account. Asked once a
 * minute at most, and only while the tabs are in view: a form over them is hers to finish first.
 */
export function followAccount() {
  const ask = (active: boolean) => {
    if (!active || Date.now() - askedAt < 60_000) return;
    askedAt = Date.now();
    useAppStore
      .getState()
      .hydrate()
      .catch(() => {});
  };
  ask(true);
  return onForegroundChange(ask);
}
