import type { CyclePersonalization, CycleSnapshot } from 'domain/api/cycle';
import { cyclePersonalization } from 'domain/cycle/personalization';
import { toEnglishDigits } from 'domain/digits';
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { failureCode } from '@/core/loading/failureCode';
import { useAction } from '@/core/loading/useAction';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { cycleJournalRepository } from '../data/cycleJournalRepository';

type LengthMode = CyclePersonalization['cycleMode'];

const fields = {
  cycle: { mode: 'cycleMode', length: 'cycleLength' },
  period: { mode: 'periodMode', length: 'periodLength' },
} as const;

/** Starts from what was stored when it opened, so that a later change elsewhere is noticed. */
export function useMethodEditor(snapshot: CycleSnapshot, isCycle: boolean) {
  const navigation = useNavigation();
  const field = fields[isCycle ? 'cycle' : 'period'];
  const [base] = useState(() => cyclePersonalization(snapshot));
  const [revision] = useState(snapshot.prediction.inputRevision);
  const [mode, setMode] = useState<LengthMode>(base[field.mode]);
  const storedText = String(base[field.length] ?? '');
  const [text, setText] = useState(storedText);
  const { busy: saving, failure, run } = useAction();

  const value = /^[0-9]+$/.test(text) ? Number(text) : Number.NaN;
  const valid = value >= 1 && value <= 365;

  const changed = mode !== base[field.mode] || (mode === 'manual' && text !== storedText);
  const leave = useEditorExit(changed && !saving, leaveScreen);

  const save = () =>
    run(async () => {
      if (mode === 'manual' && !valid) return;
      await cycleJournalRepository.savePersonalization(
        {
          ...base,
          [field.mode]: mode,
          [field.length]: mode === 'manual' ? value : base[field.length],
        },
        revision,
      );
      // She may have left it herself while it was being saved.
      if (navigation.isFocused()) leaveScreen();
    });

  return {
    mode,
    setMode,
    text,
    type: (typed: string) => setText(toEnglishDigits(typed)),
    valid,
    saving,
    message: failure === undefined ? '' : messageFor(failure),
    save,
    leave,
  };
}

const messageFor = (failure: unknown) =>
  failureCode(failure) === 'REVISION_CONFLICT'
    ? 'تنظیمات در جای دیگری تغییر کرده است. صفحه را دوباره باز کن.'
    : 'تنظیم ذخیره نشد. دوباره تلاش کن.';
