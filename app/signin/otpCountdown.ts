import { toUiDigits } from 'domain/digits';
import { useEffect, useState } from 'react';
import { otpRetryAt } from '@/core/backend/session';
import { onForegroundChange } from '@/platform/foreground';

const otpSecondsRemaining = (retryAt: number, now: number) =>
  Number.isFinite(retryAt) ? Math.max(0, Math.ceil((retryAt - now) / 1000)) : 0;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The time stands between isolate marks so that it reads left to right inside the sentence. */
function otpCountdownLabel(seconds: number): string {
  const whole = Math.max(0, Math.ceil(seconds));
  const hours = Math.floor(whole / 3600);
  const parts = [Math.floor(whole / 60) % 60, whole % 60];
  if (hours > 0) parts.unshift(hours);
  return `ارسال دوباره تا \u2066${toUiDigits(parts.map(twoDigits).join(':'))}\u2069`;
}

/** Counts down to the moment from which a number may ask for another code. */
export function useOtpCountdown(phone: string | undefined) {
  const [clock, setClock] = useState(Date.now);
  const refresh = () => setClock(Date.now());
  useEffect(() => {
    const tick = () => setClock(Date.now());
    const timer = setInterval(tick, 1000);
    const unsubscribe = onForegroundChange((active) => {
      if (active) tick();
    });
    return () => {
      clearInterval(timer);
      unsubscribe();
    };
  }, []);
  const wait = otpSecondsRemaining(phone ? otpRetryAt(phone) : 0, clock);
  return { wait, label: otpCountdownLabel(wait), clock, refresh };
}
