import type { CycleHistoryItem } from 'domain/api/cycle';
import { type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';
import { formatDateKey, formatPastDate } from 'domain/jalali';
import { dischargeLabels, lhNegative, lhPositive, sexLabels } from 'domain/labels';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { hasAny } from '@/diary/dailyEntry';
import type { CycleInputs } from '../chapterInputs';
import { cycleKeys } from '../figures/cycles';
import type { Entries } from '../figures/days';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportNote } from '../kit/ReportNote';
import { ReportTitle } from '../kit/ReportTitle';
import { CycleChips } from './CycleChips';
import { type Columns, SIGNAL_LABEL_WIDTH, type SignalCell, SignalRow } from './SignalRow';
import { TemperatureLine } from './TemperatureLine';

/** All signs of one cycle under each other, day by day. */
export function TtcSignals({ snapshot, entries, today }: CycleInputs) {
  const styles = useThemedStyles(sheet);
  const [selected, setSelected] = useState(0);
  const cycles = snapshot?.history.slice(0, 3) ?? [];
  const cycle = cycles[selected] ?? cycles.at(-1);
  if (!cycle)
    return (
      <Card>
        <ReportEmpty
          title="هنوز چرخه‌ای ثبت نشده"
          detail="شروع پریود را ثبت کن تا نشانه‌های هر چرخه اینجا کنار هم دیده شوند."
          action={{ label: 'ثبت پریود', onPress: openPeriodEditor }}
        />
      </Card>
    );

  const length = cycle.current
    ? Math.max(cycleKeys(cycle, today).length, snapshot?.prediction.estimatedLength ?? 0)
    : cycle.length;
  const days = daysFrom(cycle.start, length);
  const fertile = fertileColumns(cycle);
  const axis = [...new Set([1, Math.round(length / 2), length])];
  return (
    <Card>
      <ReportTitle
        title="نشانه‌ها در طول چرخه"
        detail={
          cycle.current
            ? `چرخهٔ جاری، از ${formatPastDate(cycle.start, today)}`
            : `چرخهٔ ${formatDateKey(cycle.start, 'MMMM')}، ${length} روز`
        }
      />
      <CycleChips
        starts={cycles.map(({ start }) => start)}
        today={today}
        shown={cycle.start}
        onSelect={setSelected}
      />
      <TemperatureLine days={days} entries={entries} today={today} fertile={fertile} />
      <View style={styles.grid}>
        <SignalRows days={days} entries={entries} today={today} fertile={fertile} />
        <View style={styles.axis}>
          {axis.map((day) => (
            <AppText key={day} style={styles.tick}>
              {day}
            </AppText>
          ))}
        </View>
      </View>
      <View style={styles.foot}>
        <ReportNote text="هر ستون یک روز چرخه است. خانه‌های رنگی روزهایی‌اند که آن مورد را ثبت کرده‌ای." />
      </View>
    </Card>
  );
}

function fertileColumns({ start, fertileFrom, fertileTo }: CycleHistoryItem): Columns | undefined {
  if (!fertileFrom || !fertileTo) return undefined;
  return { from: daysBetween(start, fertileFrom), to: daysBetween(start, fertileTo) };
}

type RowsProps = { days: DateKey[]; entries: Entries; today: DateKey; fertile?: Columns };

function SignalRows({ days, entries, today, fertile }: RowsProps) {
  const { cycleWheel, home, tealSoft } = useTheme().colors;
  const plain = { color: home.background };
  const logged = (labels: readonly string[], cell: SignalCell) =>
    days.map((day) => {
      if (day > today) return undefined;
      return hasAny(entries.get(day), labels) ? cell : plain;
    });
  const positive = logged([lhPositive], { color: cycleWheel.fertile, text: '+', shown: true });
  const negative = logged([lhNegative], { color: tealSoft, text: '−', shown: true });
  return (
    <>
      <SignalRow
        thin
        label="باروری"
        cells={days.map((_, index) => {
          const shown = fertile && fertile.from <= index && index <= fertile.to;
          return { color: shown ? cycleWheel.fertile : home.pressed, shown };
        })}
      />
      <SignalRow
        label="تست LH"
        cells={positive.map((cell, index) => (cell === plain ? negative[index] : cell))}
      />
      <SignalRow
        label="ترشحات"
        cells={logged(dischargeLabels, { color: home.lilac, shown: true })}
      />
      <SignalRow label="رابطه" cells={logged(sexLabels, { color: home.peach, shown: true })} />
    </>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    grid: { gap: spacing.xs },
    axis: {
      flexDirection: 'row-reverse',
      justifyContent: 'space-between',
      marginRight: SIGNAL_LABEL_WIDTH + spacing.sm,
    },
    tick: { fontSize: 10, lineHeight: 14, color: home.muted },
    foot: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: home.line },
  });
