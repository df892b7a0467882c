import { useState } from 'react';
import { useAppStore } from '@/core/account/appStore';
import type { Ending } from '@/core/account/ending';
import { useAction } from '@/core/loading/useAction';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';
import { StepScroll } from '../kit/StepScroll';
import { tellSaveFailure } from '../setup/saveFailure';
import { EndingDay } from './EndingDay';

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
