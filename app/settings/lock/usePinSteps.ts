import { useState } from 'react';
import { announce } from '@/platform/announce';
import { useAppLock } from './appLockStore';
import { cooldownNotice, isCompletePin, isPin, keptPin } from './pin';

export type PinStep = 'create' | 'confirm' | 'verifyOff' | 'verifyChange';

/** The steps that set, change or remove the PIN; without one the settings are shown. */
export function usePinSteps(keep: (saving: () => Promise<void>) => void) {
  const [step, setStep] = useState<PinStep>();
  const [entry, setEntry] = useState('');
  const [first, setFirst] = useState('');
  const [error, setError] = useState('');

  const go = (next: PinStep | undefined, { chosen = '', because = '' } = {}) => {
    setStep(next);
    setEntry('');
    setFirst(chosen);
    setError(because);
  };

  const complete = (pin: string) => {
    const { unlock, waitLeft, setPin, turnOff } = useAppLock.getState();
    if (step === 'create') go('confirm', { chosen: pin });
    else if (step === 'confirm' && pin !== first)
      go('create', { because: 'دو رمز یکی نبودند. از اول وارد کن.' });
    else if (step === 'confirm') {
      keep(() => setPin(keptPin(pin)));
      go(undefined);
    } else if (!unlock(isPin(pin))) {
      go(step, { because: 'رمز درست نیست.' });
      if (waitLeft() > 0) announce(cooldownNotice(waitLeft()));
    } else if (step === 'verifyChange') go('create');
    else {
      keep(turnOff);
      go(undefined);
    }
  };

  const type = (text: string) => {
    setError('');
    setEntry(text);
    if (isCompletePin(text)) complete(text);
  };
  return {
    step,
    entry,
    error,
    type,
    open: (next: PinStep) => go(next),
    close: () => go(undefined),
  };
}
