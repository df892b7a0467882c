/*
 * Sets the order of the chapters in the cycle report and hands all of them the same inputs, so
 * they speak of the same range and day. It computes nothing itself.
 */
import { CycleCompareCard } from '../body/CycleCompareCard';
import { MetricTiles } from '../body/MetricTiles';
import { TemperatureCard } from '../body/TemperatureCard';
import type { CycleInputs } from '../chapterInputs';
import { ReportChapter } from '../kit/ReportChapter';
import { CycleHero } from './CycleHero';
import { CycleLogging } from './CycleLogging';
import { CycleMood } from './CycleMood';
import { CycleSymptoms } from './CycleSymptoms';

export function CycleReport(inputs: CycleInputs) {
  // The cards on the body take just these three, so the chosen range does not reach them from
  // here.
  const { snapshot, entries, today } = inputs;
  return (
    <>
      <CycleHero {...inputs} />
      <CycleMood {...inputs} />
      <CycleSymptoms {...inputs} />
      <ReportChapter id="body" title="بدن" hint="از ثبت‌های روزانه">
        <MetricTiles entries={entries} today={today} />
        <TemperatureCard snapshot={snapshot} entries={entries} today={today} />
        <CycleCompareCard
          title="مقایسهٔ چرخه‌ها"
          snapshot={snapshot}
          entries={entries}
          today={today}
        />
      </ReportChapter>
      <CycleLogging {...inputs} />
    </>
  );
}
