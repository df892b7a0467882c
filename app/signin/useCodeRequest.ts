/*
 * Holds the typed number and asks for a code to be sent to it. On success the number is put in a
 * module-level object and the verification route is opened; on failure a dialog explains why. The
 * number outlives the form there, but not a restart of the app.
 */
import { iranMobileInput, normalizeIranPhone } from 'domain/phone';
import { router } from 'expo-router';
import { useState } from 'react';
import { authRepository } from '@/core/backend/session';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { useMoveOn } from '@/core/navigation/useMoveOn';
import { showDialog } from '@/platform/dialogs';
import { authErrorMessage } from './authErrorMessage';
import { useOtpCountdown } from './otpCountdown';

/** Whose number was sent a code. In an address, a browser would remember it. */
export const awaitingCode: { phone?: string } = {};

/** The typed number and the road from it to the verification screen. */
export function useCodeRequest() {
  const [typed, setTyped] = useState('');
  const { busy, run, running } = useAction();
  const moveOn = useMoveOn();
  const phone = normalizeIranPhone(typed);
  const countdown = useOtpCountdown(phone);

  const send = () =>
    run(async () => {
      // The same condition as ready, checked again because send can also be called without the
      // button.
      if (!phone || countdown.wait > 0) return;
      try {
        await authRepository.requestOtp(phone);
        // Set before the move, so the number is there when the verification route opens.
        awaitingCode.phone = phone;
        moveOn(() => router.push('/(auth)/verify'));
      } catch (failure) {
        report(failure);
        showDialog({ title: 'ورود انجام نشد', message: authErrorMessage(failure) });
      }
      // A failed request may also have changed the wait, so the clock is read again in both cases.
      countdown.refresh();
    });

  return {
    typed,
    type: (text: string) => setTyped(iranMobileInput(text)),
    invalid: typed.length > 3 && !phone,
    ready: phone !== undefined && countdown.wait === 0,
    sendLabel: countdown.wait > 0 ? countdown.label : 'ارسال کد تأیید',
    busy,
    running,
    send,
  };
}
