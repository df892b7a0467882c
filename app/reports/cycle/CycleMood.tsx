/*
 * Turns diary entries into a chart of mood and energy by day of the cycle. Scores are gathered
 * over the cycles of the range, one place per cycle day with null where nothing is known, and the
 * number of known places decides what is shown. Too few for a line but enough mood days in the
 * range lead to MoodDays; too few of both lead to an invitation to log. A clear best stretch adds
 * a note below the chart.
 */
import { moodLabels } from 'domain/labels';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import { hasAny } from '@/diary/dailyEntry';
import type { CycleInputs } from '../chapterInputs';
import { LineChart } from '../charts/LineChart';
import { cycleStats, reportCycles } from '../figures/cycles';
import { countDays, energyScore, moodScore } from '../figures/days';
import { bestStretch, cycleDayScores } from '../figures/patterns';
import { InsightNote } from '../kit/InsightNote';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { MoodDays } from './MoodDays';
import { chartDays, cycleBands } from './moodChart';

/**
 * Counts cycle days with a known score, and also serves as the least number of logged mood days
 * for MoodDays.
 */
const ENOUGH_FOR_A_LINE = 5;
/**
 * Must not fall below the limit for a line, or the note on the best days could appear without a
 * chart. With 7 known days there is a line but no such note.
 */
const ENOUGH_FOR_A_PATTERN = 10;

/** How she felt on each day of her cycle. */
export function CycleMood({ snapshot, entries, today, range, days }: CycleInputs) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const cycles = reportCycles(snapshot, range);
  const stats = cycleStats(cycles.completed);
  // One length for scores, axis and marker, so that a position means the same day in all of them.
  const count = chartDays(stats);
  const mood = cycleDayScores(cycles.all, entries, today, moodScore, count);
  const energy = cycleDayScores(cycles.all, entries, today, energyScore, count);
  const known = knownValues(mood);
  const hasLine = known >= ENOUGH_FOR_A_LINE;
  // Energy is judged by itself and may be left out, but it is drawn only along with a mood line.
  const hasEnergy = knownValues(energy) >= ENOUGH_FOR_A_LINE;
  const best = known >= ENOUGH_FOR_A_PATTERN ? bestStretch(mood) : undefined;
  // Counts calendar days of the range, unlike the scores, which are by cycle day: moods logged on
  // day 3 of two cycles are two days here but one place in the chart.
  const moodDays = countDays(entries, days, (entry) => hasAny(entry, moodLabels));
  if (!hasLine && moodDays >= ENOUGH_FOR_A_LINE)
    return (
      <ReportChapter id="mood" title="حال و انرژی" hint="تعداد روز در این بازه">
        <MoodDays entries={entries} days={days} />
      </ReportChapter>
    );

  // The running period's length is a fallback for the band when there is no average; 0 means no
  // period band.
  const bands = cycleBands(stats, cycles.current?.periodLength ?? 0, snapshot?.prediction, colors);
  // Days count from 1 and chart positions from 0, so day 12 is marked at position 11. A day beyond
  // the chart, such as 35 of 28, gets no marker.
  const day = snapshot?.prediction.cycleDay ?? undefined;
  const { accent, lilacInk } = colors.home;
  return (
    <ReportChapter id="mood" title="حال و انرژی" hint="بر اساس روز چرخه">
      <Card>
        <ReportTitle
          title="حال تو در طول چرخه"
          detail={
            hasLine ? `سهم روزهایی که حال خوب ثبت کرده‌ای، در ${cycles.all.length} چرخه` : undefined
          }
        />
        {hasLine ? (
          <>
            <LineChart
              label="حال و انرژی بر اساس روز چرخه"
              series={[
                ...(hasEnergy
                  ? [{ id: 'energy', values: energy, color: lilacInk, wide: true }]
                  : []),
                { id: 'mood', values: mood, color: accent, dots: true },
              ]}
              count={count}
              min={0}
              max={1}
              height={150}
              bands={bands}
              marker={day && day <= count ? day - 1 : undefined}
              yLabels={['بیشتر', 'نیمه', 'کمتر']}
              xLabels={[1, Math.round(count / 2), count].map((label) => `روز ${label}`)}
            />
            <Legend
              items={[
                { label: 'حال خوب', color: accent, line: true },
                ...(hasEnergy ? [{ label: 'انرژی', color: lilacInk, line: true }] : []),
                ...bands,
              ]}
            />
          </>
        ) : (
          <ReportEmpty
            title="هنوز ثبت کافی نیست"
            detail="چند روز حالت را در فرم علائم ثبت کن تا این نمودار ساخته شود."
            action={{ label: 'ثبت علائم', onPress: () => openLog(today) }}
          />
        )}
      </Card>
      {best && (
        <InsightNote
          icon="mood"
          text={[
            'بهترین حال‌هایت بیشتر در ',
            { strong: `روزهای ${best.from} تا ${best.to}` },
            ' چرخه ثبت شده است.',
          ]}
          detail={`از ${moodDays} روزی که حالت را ثبت کرده‌ای`}
        />
      )}
      {hasLine && (
        <AppText style={report.tiny}>روزهایی که ثبت نشده‌اند در نمودار خالی مانده‌اند.</AppText>
      )}
    </ReportChapter>
  );
}

/**
 * Compares with null and not by truthiness, because a score of 0 is a known value.
 */
const knownValues = (values: (number | null)[]) => values.filter((value) => value !== null).length;
