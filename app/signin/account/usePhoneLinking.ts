/*
 * Drives the linking of a mobile number in two steps, first the number, then the code sent to it.
 * What is typed is normalized on each render, and that result keys both the countdown and the
 * challenge lookup. A successful request moves to the code step; a successful confirmation goes
 * through the account store and leaves the screen. Failures are reported and end up in one shared
 * message.
 */
import { toEnglishDigits } from 'domain/digits';
import { iranMobileInput, normalizeIranPhone } from 'domain/phone';
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { accountError } from '@/core/account/accountError';
import { useAccountStore } from '@/core/account/accountStore';
import { authRepository, otpChallenge, otpCodeLength } from '@/core/backend/session';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { authErrorMessage } from '../authErrorMessage';
import { useOtpCountdown } from '../otpCountdown';

/** Adds a number to the account: a code is asked for as at sign-in, but links instead. */
export function usePhoneLinking() {
  const navigation = useNavigation();
  const [step, setStep] = useState<'phone' | 'code'>('phone');
  const [typed, setTyped] = useState('');
  const [code, setCode] = useState('');
  const [message, setMessage] = useState('');
  const { busy, run } = useAction();
  const phone = normalizeIranPhone(typed);
  const countdown = useOtpCountdown(phone);
  const length = otpCodeLength();

  const request = () => {
    // Nothing is sent without a full number or while the wait still runs.
    if (!phone || countdown.wait > 0) return;
    return run(async () => {
      setMessage('');
      try {
        await authRepository.requestOtp(phone);
        setCode('');
        setStep('code');
      } catch (failure) {
        report(failure);
        setMessage(authErrorMessage(failure));
      }
      // Runs after success and failure alike, so the wait is worked out again at once and not at
      // the next tick.
      countdown.refresh();
    });
  };

  const confirm = () => {
    const challenge = phone && otpChallenge(phone);
    // The challenge is looked up at the press, for the number as it stands now; without one there
    // is no id to confirm the code against.
    if (!phone || !challenge || code.length !== length) return;
    const { challengeId } = challenge;
    return run(async () => {
      setMessage('');
      try {
        await useAccountStore
          .getState()
          .write((repository) => repository.linkPhone({ phone, challengeId, code }));
      } catch (failure) {
        report(failure);
        setMessage(accountError(failure));
        setCode('');
        // Ends here, so that a refused code leaves her on the screen with an empty field.
        return;
      }
      // She may have left it herself while the code was being checked.
      if (navigation.isFocused()) leaveScreen('/(app)/account');
    });
  };

  return {
    step,
    typed,
    type: (text: string) => setTyped(iranMobileInput(text)),
    phone,
    invalid: typed.length > 3 && !phone,
    code,
    length,
    // Digits are converted first, because \D matches everything but 0 to 9 and would drop Persian
    // ones. With a length of 4, "12-345" becomes "1234".
    enter: (text: string) => setCode(toEnglishDigits(text).replace(/\D/g, '').slice(0, length)),
    countdown,
    busy,
    message,
    request,
    confirm,
    correctNumber: () => {
      setStep('phone');
      setCode('');
      setMessage('');
    },
  };
}

export type PhoneLinking = ReturnType<typeof usePhoneLinking>;
