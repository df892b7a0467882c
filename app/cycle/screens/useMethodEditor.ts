import type { CyclePersonalization, CycleSnapshot } from 'domain/api/cycle';
import { toEnglishDigits } from 'domain/digits';
import { useRef, useState } from 'react';
import { leaveScreen } from '@/core/leaveScreen';
import { cycleJournalRepository } from '../data/cycleJournalRepository';
import { cyclePersonalization } from '../data/predictionTexts';

export type LengthMode = CyclePersonalization['cycleMode'];

const fields = {
  cycle: { mode: 'cycleMode', length: 'cycleLength' },
  period: { mode: 'periodMode', length: 'periodLength' },
} as const;

/** Starts from what was stored when it opened, so that a later change elsewhere is noticed. */
export function useMethodEditor(snapshot: CycleSnapshot, isCycle: boolean) {
  const field = fields[isCycle ? 'cycle' : 'period'];
  const [base] = useState(() => cyclePersonalization(snapshot));
  const [revision] = useState(snapshot.prediction.inputRevision);
  const [mode, setMode] = useState<LengthMode>(base[field.mode]);
  const [text, setText] = useState(String(base[field.length] ?? ''));
  const [saving, setSaving] = useState(false);
  const [message, setMessage] = useState('');
  const inFlight = useRef(false);

  const value = /^[0-9]+$/.test(text) ? Number(text) : Number.NaN;
  const valid = value >= 1 && value <= 365;

  const save = async () => {
    if (inFlight.current || (mode === 'manual' && !valid)) return;
    inFlight.current = true;
    setSaving(true);
    setMessage('');
    try {
      await cycleJournalRepository.savePersonalization(
        {
          ...base,
          [field.mode]: mode,
          [field.length]: mode === 'manual' ? value : base[field.length],
        },
        revision,
      );
      leaveScreen();
    } catch (error) {
      const stale = error instanceof Error && error.message === 'REVISION_CONFLICT';
      setMessage(
        stale
          ? 'تنظیمات در جای دیگری تغییر کرده است. صفحه را دوباره باز کن.'
          : 'تنظیم ذخیره نشد. دوباره تلاش کن.',
      );
    }
    inFlight.current = false;
    setSaving(false);
  };

  return {
    mode,
    setMode,
    text,
    type: (typed: string) => setText(toEnglishDigits(typed)),
    valid,
    saving,
    message,
    save,
  };
}
