import { useState } from 'react';
import { useAppStore } from '@/core/appStore';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { leaveScreen } from '@/core/leaveScreen';
import { useAction } from '@/core/useAction';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';
import { StepScroll } from '../kit/StepScroll';
import { tellSaveFailure } from '../setup/saveFailure';
import { EndingDay } from './EndingDay';
import type { Ending } from './ending';

/** Puts right on which day her last pregnancy ended. */
export function EndingDayScreen({ ending }: { ending: Ending }) {
  const { correctPregnancyEnd, hydrate } = useAppStore();
  const [date, setDate] = useState(ending.date);
  const { busy, run } = useAction();
  const save = () =>
    run(async () => {
      try {
        await correctPregnancyEnd(date);
        leaveScreen();
      } catch (failure) {
        if (await tellSaveFailure(failure)) await hydrate();
      }
    });
  return (
    <StepFrame>
      <JournalHeader title="بارداری" />
      <StepScroll>
        <EndingDay reason={ending.reason} date={date} onSelect={setDate} />
      </StepScroll>
      <PrimaryPill title="ذخیره" busy={busy} disabled={date === ending.date} onPress={save} />
    </StepFrame>
  );
}
