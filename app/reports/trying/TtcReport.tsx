import type { DateKey } from 'domain/dateKeys';
import { sexLabels } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
import { CycleCompareCard } from '../body/CycleCompareCard';
import { MedicationCard } from '../body/MedicationCard';
import { MetricTiles } from '../body/MetricTiles';
import type { CycleInputs } from '../chapterInputs';
import { type CompletedCycle, cycleKeys, reportCycles } from '../figures/cycles';
import { countDays, type Entries } from '../figures/days';
import type { CompareRow } from '../kit/CompareTable';
import { InsightNote } from '../kit/InsightNote';
import { ReportChapter } from '../kit/ReportChapter';
import { positiveDays, positiveTests } from './ovulationTests';
import { TtcHero } from './TtcHero';
import { TtcSignals } from './TtcSignals';

export function TtcReport(inputs: CycleInputs) {
  const { snapshot, entries, today, range } = inputs;
  const positive = positiveTests(reportCycles(snapshot, range).all, entries, today);
  return (
    <>
      <TtcHero {...inputs} />
      <ReportChapter id="signals" title="نشانه‌ها" hint="دمای پایه، تست‌ها و رابطه">
        <TtcSignals {...inputs} />
        {positive.count >= 2 && (
          <InsightNote
            tone="sage"
            icon="test"
            text={[
              `تست مثبت در ${positive.count} چرخهٔ اخیر `,
              { strong: `روز ${positive.days.join(' یا ')}` },
              ' ثبت شده است.',
            ]}
            detail="روز تخمک‌گذاری در این گزارش همیشه تخمینی است."
          />
        )}
      </ReportChapter>
      <ReportChapter id="compare" title="مقایسهٔ چرخه‌ها" hint="3 چرخهٔ کامل آخر">
        <CycleCompareCard
          title="چرخه‌های اقدام"
          snapshot={snapshot}
          entries={entries}
          today={today}
          extraRows={(cycles) => tryingRows(cycles, entries, today)}
        />
      </ReportChapter>
      <ReportChapter id="supplements" title="مکمل‌ها" hint="28 روز اخیر">
        <MedicationCard entries={entries} today={today} title="مکمل‌ها و داروها" />
      </ReportChapter>
      <ReportChapter id="body" title="بدن" hint="از ثبت‌های روزانه">
        <MetricTiles entries={entries} today={today} include={['weight', 'water', 'activity']} />
      </ReportChapter>
    </>
  );
}

function tryingRows(cycles: CompletedCycle[], entries: Entries, today: DateKey): CompareRow[] {
  const sexInWindow = (cycle: CompletedCycle) => {
    const { fertileFrom: from, fertileTo: to = '' } = cycle;
    if (!from) return '';
    const fertile = cycleKeys(cycle, today).filter((day) => from <= day && day <= to);
    const days = countDays(entries, fertile, (entry) => hasAny(entry, sexLabels));
    return days > 0 ? `${days} روز` : '';
  };
  return [
    {
      label: 'روز تست مثبت',
      values: cycles.map((cycle) => positiveDays(cycle, entries, today).join(' و ')),
    },
    { label: 'رابطه در پنجرهٔ باروری', values: cycles.map(sexInWindow) },
  ];
}
