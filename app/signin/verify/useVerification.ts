/*
 * Runs the sign-in code from typing to entering the app. Typed text is cleaned and, once full,
 * submitted; the status then goes from idle to verifying and on to success, or to error and after
 * a pause back to idle. Resending has its own flag and leaves the status alone. Submit and resend
 * share one lock, a ref, so neither starts while the other runs. Delayed steps go through timers
 * that are cleared when the screen goes away.
 */
import { toEnglishDigits } from 'domain/digits';
import { useEffect, useRef, useState } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { authRepository, otpChallenge, otpCodeLength } from '@/core/backend/session';
import { report } from '@/core/loading/report';
import { announce } from '@/platform/announce';
import { dismissKeyboard } from '@/platform/keyboard';
import { authErrorMessage } from '../authErrorMessage';
import { enterApp } from '../enterApp';
import { useOtpCountdown } from '../otpCountdown';
import { awaitingCode } from '../useCodeRequest';
import { otpSuccessTiming } from './otpSuccessTiming';

export type CodeStatus = 'idle' | 'verifying' | 'error' | 'success';
export type CodeMessage = { text: string; error: boolean };

/**
 * Long enough for the 420 ms shake of the cells to end before the digits are cleared.
 */
const ERROR_PAUSE = 600;
const REDUCED_LEAVE = 900;

/** The code she types, its way to the back end and what follows. */
export function useVerification(phone: string | undefined, reduced: boolean) {
  const [code, setCode] = useState('');
  const [status, setStatus] = useState<CodeStatus>('idle');
  const [resending, setResending] = useState(false);
  const [message, setMessage] = useState<CodeMessage>();
  // One of verifying, resending and going back at a time; after a success none.
  const inFlight = useRef(false);
  // The code was right, only her account could not be read: the next try goes on from there.
  const accepted = useRef(false);
  const later = useTimers();
  const countdown = useOtpCountdown(phone);
  const longestWait = useLongest(countdown.wait);
  const challenge = phone ? otpChallenge(phone) : undefined;
  // Measured against the countdown's clock, not the time of the render. Without a challenge
  // nothing counts as expired.
  const expired = challenge ? Date.parse(challenge.expiresAt) <= countdown.clock : false;
  const length = otpCodeLength();

  const submit = async (entered: string) => {
    // A ref changes at once, where state would still show the old value to a second call before
    // the next render.
    if (inFlight.current || !phone || expired || entered.length !== length) return;
    inFlight.current = true;
    setMessage(undefined);
    setStatus('verifying');
    try {
      const { hydrate, verifyOtp } = useAppStore.getState();
      await (accepted.current ? hydrate() : verifyOtp(phone, entered));
    } catch (failure) {
      report(failure);
      // An accepted code is spent, and nothing is held of it any more.
      if (challenge && !otpChallenge(phone)) accepted.current = true;
      setMessage({ text: authErrorMessage(failure), error: true });
      setStatus('error');
      // The lock is held through the pause, so no new attempt or resend can cut in. The message
      // outlives it and goes when the next digit is typed.
      later(ERROR_PAUSE, () => {
        setCode('');
        setStatus('idle');
        inFlight.current = false;
      });
      return;
    }
    // The lock is not released on this path, which keeps a resend or second submit from starting
    // before the app is entered.
    setStatus('success');
    awaitingCode.phone = undefined;
    announce('شماره‌ات تأیید شد');
    later(reduced ? 0 : otpSuccessTiming.collapse, dismissKeyboard);
    later(reduced ? REDUCED_LEAVE : otpSuccessTiming.leave, enterApp);
  };

  const enter = (text: string) => {
    // Text arriving during a check or the error pause is dropped, so the cells keep showing the
    // code that was sent.
    if (status !== 'idle') return;
    // With a length of 6, a pasted "12-34 567" becomes "123456".
    const digits = toEnglishDigits(text).replace(/\D/g, '').slice(0, length);
    if (digits.length > code.length) setMessage(undefined);
    setCode(digits);
    // The digits are passed along because code still holds the old text until the next render. Too
    // short a code is turned away by submit itself.
    if (digits !== code) submit(digits);
  };

  const resend = async (focusInput: () => void) => {
    if (inFlight.current || !phone || countdown.wait > 0) return;
    inFlight.current = true;
    setResending(true);
    setMessage(undefined);
    try {
      await authRepository.requestOtp(phone);
      setCode('');
      setMessage({ text: 'کد تازه ارسال شد.', error: false });
      focusInput();
    } catch (failure) {
      report(failure);
      setMessage({ text: authErrorMessage(failure), error: true });
    }
    // Done after success and failure alike; a failed request also keeps the digits typed so far.
    countdown.refresh();
    inFlight.current = false;
    setResending(false);
  };

  return {
    code,
    length,
    status,
    message,
    resending,
    expired,
    countdown,
    longestWait,
    inFlight,
    enter,
    submit: () => submit(code),
    resend,
  };
}

/** What a countdown began with; 0 while there is none. */
function useLongest(wait: number): number {
  const [longest, setLongest] = useState(wait);
  // Set during render, so React renders again before anything is shown, and the condition is then
  // false. A wait of 60 is kept through 59 and 58, falls to 0 with the wait, and a later 120
  // starts afresh.
  if (wait === 0 ? longest > 0 : wait > longest) setLongest(wait);
  return longest;
}

/** Delayed steps that die with the screen; one that has gone already takes none. */
function useTimers() {
  const pending = useRef<Set<ReturnType<typeof setTimeout>>>(undefined);
  useEffect(() => {
    // Made in the effect, so that a remount gets a new set after the cleanup took the old one
    // away.
    const timers = new Set<ReturnType<typeof setTimeout>>();
    pending.current = timers;
    return () => {
      pending.current = undefined;
      timers.forEach(clearTimeout);
    };
  }, []);
  // With no set, the optional call skips its argument too, and no timeout is even created.
  return (delay: number, step: () => void) => {
    pending.current?.add(setTimeout(step, delay));
  };
}
