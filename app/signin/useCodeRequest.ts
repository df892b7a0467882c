import { iranMobileInput, normalizeIranPhone } from 'domain/phone';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { authRepository } from '@/core/session';
import { showDialog } from '@/platform/dialogs';
import { authErrorMessage } from './authErrorMessage';
import { useOtpCountdown } from './otpCountdown';

/** The typed number and the road from it to the verification screen. */
export function useCodeRequest() {
  const [typed, setTyped] = useState('');
  const [busy, setBusy] = useState(false);
  // A second tap comes before the screen has redrawn: the flag refuses it, not the disabled look.
  const inFlight = useRef(false);
  const phone = normalizeIranPhone(typed);
  const countdown = useOtpCountdown(phone);

  const send = async () => {
    if (!phone || inFlight.current || countdown.wait > 0) return;
    inFlight.current = true;
    setBusy(true);
    try {
      await authRepository.requestOtp(phone);
      router.push({ pathname: '/(auth)/verify', params: { phone } });
    } catch (failure) {
      showDialog({ title: 'ورود انجام نشد', message: authErrorMessage(failure) });
    }
    countdown.refresh();
    inFlight.current = false;
    setBusy(false);
  };

  return {
    typed,
    type: (text: string) => setTyped(iranMobileInput(text)),
    invalid: typed.length > 3 && !phone,
    ready: phone !== undefined && countdown.wait === 0,
    sendLabel: countdown.wait > 0 ? countdown.label : 'ارسال کد تأیید',
    busy,
    inFlight,
    send,
  };
}
