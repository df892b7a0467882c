/*
 * Ranks up to five moods by the number of days in the range. CycleMood falls back on it when too
 * few cycle days are known for a line.
 */
import type { DateKey } from 'domain/dateKeys';
import { moodLabels } from 'domain/labels';
import { useTheme } from '@/core/design/theme';
import { Card } from '@/core/widgets/Card';
import { MeterRow } from '../charts/MeterRow';
import { type Entries, rankLabels } from '../figures/days';
import { ReportTitle } from '../kit/ReportTitle';

/** Her moods without a cycle to order them by. */
export function MoodDays({ entries, days }: { entries: Entries; days: DateKey[] }) {
  const { home } = useTheme().colors;
  const moods = rankLabels(entries, days, moodLabels, 5);
  // The first mood is the measure for the others: 10 and 4 days give 1 and 0.4. With no moods no
  // row uses the 1.
  const most = moods[0]?.days ?? 1;
  return (
    <Card>
      <ReportTitle title="حال تو در این بازه" />
      {moods.map(({ label, days: count }) => (
        <MeterRow
          key={label}
          label={label}
          count={`${count} روز`}
          share={count / most}
          color={home.lilacInk}
        />
      ))}
    </Card>
  );
}
