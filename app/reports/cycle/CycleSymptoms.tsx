/*
 * Lists the most frequent body symptoms of the range with a bar and a hint on when they occur,
 * then the ones that came back before several periods. The ranking works on the days of the range,
 * while timing and patterns work on its cycles, so a symptom can be ranked without either. Both
 * cards draw on the same entries, and the second is left out when there is no pattern.
 */
import { bodySymptoms } from 'domain/labels';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import type { CycleInputs } from '../chapterInputs';
import { MeterRow } from '../charts/MeterRow';
import { reportCycles } from '../figures/cycles';
import { rankLabels } from '../figures/days';
import { beforePeriodPatterns, type SymptomTiming, symptomTiming } from '../figures/patterns';
import { InsightNote } from '../kit/InsightNote';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';

/**
 * The record type asks for a text for each timing, so a new one does not compile until it is
 * worded here.
 */
const timingTexts: Record<SymptomTiming, string> = {
  period: 'بیشتر روزهای پریود',
  beforePeriod: 'بیشتر روزهای پیش از پریود',
  rest: 'بیشتر میانهٔ چرخه',
};

/** What troubled her most, and when. */
export function CycleSymptoms({ snapshot, entries, today, range, days }: CycleInputs) {
  const { home } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  const cycles = reportCycles(snapshot, range);
  // At most five labels, and the first must be the most frequent, because the bars are measured
  // against it.
  const top = rankLabels(entries, days, bodySymptoms, 5);
  // Looks at completed cycles alone: what comes before a period can be told once that period has
  // begun.
  const patterns = beforePeriodPatterns(cycles.completed, entries);
  // The longest bar is full: with 8 and 6 days the shares are 1 and 0.75. The fallback is for an
  // empty list, where no bar is drawn.
  const most = top[0]?.days ?? 1;
  return (
    <ReportChapter id="symptoms" title="علائم" hint="تعداد روز در این بازه">
      <Card>
        <ReportTitle title="علائم پرتکرار" />
        {top.map(({ label, days }) => {
          // Takes the running cycle in as well, up to today. Without a clear timing the row simply
          // has no note.
          const timing = symptomTiming(cycles.all, entries, label, today);
          return (
            <MeterRow
              key={label}
              label={label}
              note={timing && timingTexts[timing]}
              count={`${days} روز`}
              share={days / most}
              color={home.accent}
            />
          );
        })}
        {top.length === 0 && (
          <ReportEmpty
            title="علامتی در این بازه ثبت نشده"
            detail="علائم جسمی را در فرم ثبت روزانه انتخاب کن."
            action={{ label: 'ثبت علائم', onPress: () => openLog(today) }}
          />
        )}
      </Card>
      {patterns.length > 0 && (
        <Card>
          <ReportTitle title="الگوهایی که تکرار شد" />
          {patterns.map(({ label, cycles: found, of }) => (
            <InsightNote
              key={label}
              tone="peach"
              icon="symptoms"
              text={[
                { strong: label },
                ` در ${found} چرخه از ${of} چرخه، در سه روز پیش از پریود ثبت شده است.`,
              ]}
            />
          ))}
          <AppText style={report.tiny}>این‌ها هم‌زمانی در ثبت‌هاست و تشخیص پزشکی نیست.</AppText>
        </Card>
      )}
    </ReportChapter>
  );
}
