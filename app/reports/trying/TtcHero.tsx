/*
 * Builds the top of the report for someone trying to conceive: a countdown, a sentence about the
 * fertile window, the strip of the running cycle and three figures. `TtcHero` takes the start and
 * day of the cycle from the prediction and falls back to `NoCycle` when they are missing.
 * `marksOf` prepares the strip's days, `leadOf` words the estimate, and `statsOf` looks back over
 * the cycles in the chosen range. The strip needs days counted from 1, so dates pass through
 * `dayOf` first.
 */
import { type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import { lhNegative, lhPositive, sexLabels } from 'domain/labels';
import { meaningOf } from 'domain/life/meanings';
import { useTheme } from '@/core/design/theme';
import { Legend } from '@/core/widgets/Legend';
import { insteadOfForecast, phaseLimitation } from '@/cycle/rules/predictionTexts';
import { hasAny } from '@/diary/dailyEntry';
import { metricOf } from '@/diary/metrics';
import type { CycleInputs } from '../chapterInputs';
import { NoCycle } from '../cycle/NoCycle';
import { cycleKeys, cycleStats, reportCycles } from '../figures/cycles';
import { countDays, type Entries } from '../figures/days';
import { HeroHead } from '../kit/HeroHead';
import { HeroNote } from '../kit/HeroNote';
import { HeroNumber } from '../kit/HeroNumber';
import { HeroStats } from '../kit/HeroStats';
import { ReportHero } from '../kit/ReportHero';
import type { Sentence } from '../kit/Words';
import { type DayMark, FertileStrip } from './FertileStrip';
import { fertileCountdown } from './fertileCountdown';
import { positiveTests } from './ovulationTests';

/** The fertile days of the running cycle, as far as a calendar can tell them. */
export function TtcHero(inputs: CycleInputs) {
  const { snapshot, entries, today, range } = inputs;
  const { home, reportHero } = useTheme().colors;
  const { anchorStart: anchor, cycleDay } = snapshot?.prediction ?? {};
  // Past this point the anchor and the day are known, which the arithmetic below relies on. A
  // stage without cycles stops here too, even if a prediction exists.
  if (!snapshot || !anchor || !cycleDay || !meaningOf(snapshot.life.stage).hasCycles)
    return (
      <NoCycle
        snapshot={snapshot}
        detail="برای تخمین پنجرهٔ باروری، تاریخ شروع پریودها را ثبت کن."
      />
    );

  const { prediction } = snapshot;
  const { fertileWindow, ovulationDate } = prediction;
  // The anchor itself is day 1, hence the added one: a date 13 days later is day 14.
  const dayOf = (date: DateKey) => daysBetween(anchor, date) + 1;
  // A late cycle outgrows its estimate: with 28 estimated, day 31 gives 31 columns, so today still
  // has a place. The 2 keeps a first day without an estimate from being a single column.
  const length = Math.max(prediction.estimatedLength ?? 0, cycleDay, 2);
  const marks = marksOf(entries, anchor, length, today);
  // Only the period is listed unconditionally. The other items depend on the window or on a mark
  // in the strip, and the empty ones are filtered out before the legend is drawn.
  const legend = [
    { label: 'پریود', color: home.accent },
    fertileWindow && { label: 'باروری (تخمینی)', color: reportHero.fertile },
    marks.some(({ lh }) => lh) && { label: 'تست LH', color: reportHero.muted },
    marks.some(({ sex }) => sex) && { label: 'رابطه', color: home.peach },
  ];
  return (
    <ReportHero>
      <HeroHead eyebrow="چرخهٔ جاری" pill={`روز ${cycleDay}`} />
      <HeroNumber {...fertileCountdown(snapshot, today)} lead={leadOf(inputs)} />
      <FertileStrip
        day={Math.min(cycleDay, length)}
        periodDays={reportCycles(snapshot, range).current?.periodDays ?? 0}
        fertile={
          fertileWindow
            ? { from: dayOf(fertileWindow.start), to: dayOf(fertileWindow.end) }
            : undefined
        }
        ovulation={ovulationDate ? dayOf(ovulationDate) : undefined}
        marks={marks}
      />
      <Legend
        ink={reportHero.muted}
        items={legend.filter((item) => item !== null && item !== false)}
      />
      <HeroStats items={statsOf(inputs)} />
      {fertileWindow && (
        <HeroNote text="این بازه از تاریخ پریودهای ثبت‌شده تخمین زده شده و تخمک‌گذاری را تأیید نمی‌کند." />
      )}
    </ReportHero>
  );
}

function leadOf({ snapshot }: CycleInputs): Sentence {
  // A text that replaces the forecast goes first, so no window is named when one applies.
  const instead = snapshot && insteadOfForecast(snapshot);
  if (instead) return instead;
  const { fertileWindow, ovulationDate, phaseReasonCodes } = snapshot?.prediction ?? {};
  // With a finished cycle in the history, the reason codes explain why the window is missing.
  // Without one, the sentence asks for the start dates of at least two periods.
  if (!fertileWindow)
    return snapshot?.history.some(({ current }) => !current)
      ? phaseLimitation(phaseReasonCodes)
      : 'برای تخمین پنجرهٔ باروری، تاریخ شروع دست‌کم دو پریود را ثبت کن.';
  const window = { strong: formatDateRange(fertileWindow) };
  // The window can be known without an ovulation date, so the sentence then ends after the range.
  if (!ovulationDate) return ['پنجرهٔ باروری تخمینی از ', window, ' است.'];
  return [
    'پنجرهٔ باروری تخمینی از ',
    window,
    ' است و تخمک‌گذاری حدود ',
    { strong: formatDateKey(ovulationDate) },
    ' تخمین زده شده.',
  ];
}

/** What she logged on each day of the cycle up to today. */
function marksOf(entries: Entries, anchor: DateKey, length: number, today: DateKey): DayMark[] {
  return daysFrom(anchor, length).map((date) => {
    // Later days still get a mark, but an empty one: the list must stay as long as the cycle, or
    // the columns would shift.
    const entry = date <= today ? entries.get(date) : undefined;
    // Used only if the same day has no positive test; when both were logged, positive wins.
    const negative = hasAny(entry, [lhNegative]) ? 'negative' : undefined;
    return {
      lh: hasAny(entry, [lhPositive]) ? 'positive' : negative,
      sex: hasAny(entry, sexLabels),
    };
  });
}

function statsOf({ snapshot, entries, today, range }: CycleInputs) {
  const { completed, all } = reportCycles(snapshot, range);
  // The average rests on completed cycles alone, while tests and temperature days are counted over
  // `all`.
  const stats = cycleStats(completed);
  const positive = positiveTests(all, entries, today);
  // Joins the days of these cycles up to today and counts those that have a temperature.
  const temperatureDays = countDays(
    entries,
    all.flatMap((cycle) => cycleKeys(cycle, today)),
    (entry) => metricOf(entry, 'temperature') !== null,
  );
  // Without stats the average is a dash. Its detail names a range only if the lengths differ, such
  // as 27 to 31; otherwise it gives the number of complete cycles.
  return [
    {
      // Said in full: a positive pregnancy test may stand right above.
      label: 'تست LH مثبت',
      value: `${positive.count} از ${all.length}`,
      detail: positive.count > 0 ? `روز ${positive.days.join(' و ')}` : 'ثبت نشده',
    },
    {
      label: 'میانگین چرخه',
      value: stats ? `${stats.averageLength} روز` : '-',
      detail:
        stats && stats.minLength !== stats.maxLength
          ? `بازهٔ ${stats.minLength} تا ${stats.maxLength}`
          : `${stats?.count ?? completed.length} چرخهٔ کامل`,
    },
    { label: 'دمای پایه', value: `${temperatureDays} روز`, detail: `ثبت در ${all.length} چرخه` },
  ];
}
