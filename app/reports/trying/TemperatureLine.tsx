/*
 * Draws the basal temperature of one cycle as a line, or a short sentence when there are fewer
 * than two readings. The values keep one place per day, gaps included, so the chart shares its
 * columns with the signal rows below.
 */
import type { DateKey } from 'domain/dateKeys';
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { metricOf } from '@/diary/metrics';
import { temperatureBounds } from '../body/temperatureBounds';
import { LineChart } from '../charts/LineChart';
import type { Entries } from '../figures/days';
import { reportStyles } from '../kit/reportStyles';
import { type Columns, SIGNAL_LABEL_WIDTH } from './SignalRow';

/**
 * `fertile` counts its days from 0, unlike the days of `FertileStrip`, which start at 1.
 */
type Props = { days: DateKey[]; entries: Entries; today: DateKey; fertile?: Columns };

/** The basal temperature above the rows of signs, column over column. */
export function TemperatureLine({ days, entries, today, fertile }: Props) {
  const { purple, tealSoft } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  // Days still to come become null instead of being dropped, because the position in the list is
  // the day's column.
  const values = days.map((day) =>
    day <= today ? metricOf(entries.get(day), 'temperature') : null,
  );
  // Without the gaps, for the number of days and the bounds of the axis only.
  const readings = values.filter((value) => value !== null);
  if (readings.length < 2)
    return (
      <AppText style={report.tiny}>دمای پایه برای این چرخه کمتر از دو روز ثبت شده است.</AppText>
    );
  return (
    <View>
      <AppText weight="semibold" style={report.muted}>
        دمای پایه
      </AppText>
      <View style={styles.chart}>
        <LineChart
          label={`دمای پایه در ${readings.length} روز`}
          series={[{ id: 'temperature', values, color: purple, dots: true }]}
          count={days.length}
          {...temperatureBounds(readings)}
          height={96}
          bands={fertile && [{ ...fertile, color: tealSoft }]}
        />
      </View>
    </View>
  );
}

/**
 * Leaves free the label of a `SignalRow` and the gap beside it; without this margin the points
 * would not stand over their days.
 */
const styles = StyleSheet.create({ chart: { marginRight: SIGNAL_LABEL_WIDTH + spacing.sm } });
