import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { useTheme } from '@/core/design/theme';
import { Card } from '@/core/widgets/Card';
import { metricOf } from '@/diary/metrics';
import { LineChart } from '../charts/LineChart';
import { cycleKeys } from '../figures/cycles';
import type { Entries } from '../figures/days';
import { ReportTitle } from '../kit/ReportTitle';
import { temperatureBounds } from './temperatureBounds';

type Props = { snapshot?: CycleSnapshot; entries: Entries; today: DateKey };

/** The basal temperature of the running cycle, once there are two readings. */
export function TemperatureCard({ snapshot, entries, today }: Props) {
  const { colors } = useTheme();
  const current = snapshot?.history.find((cycle) => cycle.current);
  if (!current) return null;
  const values = cycleKeys(current, today).map((day) => metricOf(entries.get(day), 'temperature'));
  const readings = values.filter((value) => value !== null);
  if (readings.length < 2) return null;

  const { min, max } = temperatureBounds(readings);
  const count = Math.max(values.length, snapshot?.prediction.estimatedLength ?? 0);
  return (
    <Card>
      <ReportTitle title="دمای پایهٔ بدن" detail="چرخهٔ جاری، درجهٔ سانتی‌گراد" />
      <LineChart
        label={`دمای پایه در ${readings.length} روز از چرخهٔ جاری`}
        series={[{ id: 'temperature', values, color: colors.purple, dots: true }]}
        count={count}
        min={min}
        max={max}
        marker={values.length - 1}
        yLabels={[max, (min + max) / 2, min].map(oneDecimal)}
        xLabels={[1, Math.round(count / 2), count].map((day) => `روز ${day}`)}
      />
    </Card>
  );
}

/** Halfway between two tenths goes up, which `toFixed` alone does not promise. */
const oneDecimal = (value: number) => (Math.round(value * 10 + 1e-9) / 10).toFixed(1);
