/*
 * Shows for each sign on how many of the last 28 days it was logged, and how that compares with
 * the 28 days before. The card builds both windows of days once and hands them with `entries` to a
 * `SignalBlock` for each sign, which counts, words the comparison and colours the day cells. If
 * neither window holds any of the signs, a prompt to log takes the place of the blocks.
 */
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';
import { Pill } from '@/core/widgets/Pill';
import { hasAny } from '@/diary/dailyEntry';
import { DayCells } from '../charts/DayCells';
import { countDays, type Entries, lastDays } from '../figures/days';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { type Signal, signalsOf } from './signals';

/**
 * Length of both windows in days. The title, the comparisons and the spoken label write 28 out by
 * hand, so a change here has to be made there too.
 */
const WINDOW = 28;

/** The last four weeks against the four before. */
export function RecentSignals({ entries, today }: { entries: Entries; today: DateKey }) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  const recent = lastDays(today, WINDOW);
  // The same window moved back by its full length, so the two are equally long and share no day.
  const previous = lastDays(addDateDays(today, -WINDOW), WINDOW);
  const signals = signalsOf(colors);
  // Both windows count. A sign logged only 40 days ago still brings up the blocks, with 0 days now
  // and a comparison that says fewer, rather than the prompt for someone who has logged nothing.
  const isLogged = [...previous, ...recent].some((day) =>
    signals.some(({ labels }) => hasAny(entries.get(day), labels)),
  );
  return (
    <Card hero>
      <ReportTitle
        title="28 روز اخیر"
        trailing={
          <Pill
            size="tiny"
            label="از ثبت‌های خودت"
            color={colors.purple}
            background={colors.home.lilacSoft}
          />
        }
      />
      {isLogged ? (
        <>
          {signals.map((signal) => (
            <SignalBlock
              key={signal.label}
              signal={signal}
              days={recent}
              previous={previous}
              entries={entries}
            />
          ))}
          <View style={[report.between, styles.ends]}>
            <AppText style={report.tiny}>{formatDateKey(recent[0] ?? today)}</AppText>
            <AppText weight="bold" style={[report.tiny, styles.today]}>
              امروز
            </AppText>
          </View>
        </>
      ) : (
        <ReportEmpty
          title="هنوز علامتی ثبت نشده"
          detail="گرگرفتگی، عرق شبانه، بی‌خوابی یا حالت را ثبت کن تا الگوی چهار هفته اخیر اینجا دیده شود."
          action={{ label: 'ثبت علائم', onPress: () => openLog(today) }}
        />
      )}
    </Card>
  );
}

/**
 * `days` and `previous` have to be equally long, or the difference between their counts would mean
 * nothing.
 */
type BlockProps = { signal: Signal; days: DateKey[]; previous: DateKey[]; entries: Entries };

function SignalBlock({ signal, days, previous, entries }: BlockProps) {
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  const { label, icon, labels, strong, soft } = signal;
  // This counts days, not signs: a day that holds two of the labels still counts once. The same
  // test picks the colour of the cells below, so the number and the strong cells agree.
  const count = countDays(entries, days, (entry) => hasAny(entry, labels));
  const before = countDays(entries, previous, (entry) => hasAny(entry, labels));
  // Equal counts keep this wording, and at most one of the two checks can replace it. With 9 days
  // against 6 it says 3 more, with 4 against 6 it says 2 fewer.
  let comparison = 'مثل 28 روز قبل';
  if (count > before) comparison = `${count - before} روز بیشتر از 28 روز قبل`;
  if (count < before) comparison = `${before - count} روز کمتر از 28 روز قبل`;
  // The whole block is one image to a screen reader. The cells tell their days by colour alone, so
  // the label has to carry the name, the count and the comparison.
  return (
    <View
      accessible
      role="img"
      aria-label={toUiDigits(`${label}: ${count} روز در 28 روز اخیر، ${comparison}`)}
      style={styles.block}
    >
      <View style={report.row}>
        <View style={[styles.bubble, { backgroundColor: soft }]}>
          <Icon name={icon} size={16} color={strong} />
        </View>
        <AppText weight="semibold" style={[report.body, report.free]}>
          {label}
        </AppText>
        <AppText weight="bold" style={styles.count}>
          {count}
        </AppText>
        <AppText style={report.tiny}>روز</AppText>
      </View>
      <View style={styles.days}>
        <DayCells cells={days.map((day) => (hasAny(entries.get(day), labels) ? strong : soft))} />
      </View>
      <AppText style={report.tiny}>{comparison}</AppText>
    </View>
  );
}

/**
 * The bubble's radius is half its side, which makes it a circle; change 32 and 16 together.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.xs },
    bubble: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
    },
    count: { fontSize: 20, lineHeight: 28, color: home.ink },
    days: { flexDirection: 'row-reverse' },
    ends: { paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: home.line },
    today: { color: home.ink },
  });
