import type { DailyEntry } from 'domain/api/daily';
import type { CalendarDayKind } from 'domain/cycle/dayKinds';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { router } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { ReadingState } from '@/core/ReadingState';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, spacing } from '@/core/tokens';
import { useReadingResource } from '@/core/useReadingResource';
import { loggedWords } from '@/cycle/data/dailyEntry';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { openLog } from '../openLog';
import { CalendarButton } from './kit/CalendarButton';
import { CalendarSheet } from './kit/CalendarSheet';

type Props = {
  day: DateKey;
  today: DateKey;
  /** As the calendar shows it. */
  kind: CalendarDayKind;
  predictedStart: boolean;
  cycleDay: number | null;
  /** Labels of the followed symptoms that she logged on the day. */
  symptoms: string[];
  onClose: () => void;
  onLegend: () => void;
};

const kindWords: Partial<Record<CalendarDayKind, string>> = {
  period: 'پریود ثبت‌شده',
  periodGap: 'این روز بین روزهای پریود قرار دارد؛ خون‌ریزی برای آن ثبت نشده است.',
  estimatedPeriod: 'پریود تخمینی',
  ovulation: 'تخمک‌گذاری تخمینی',
  fertile: 'بازهٔ باروری تخمینی',
};

function headline({ kind, predictedStart }: Props): string {
  const recorded = kind === 'period' || kind === 'periodGap';
  if (predictedStart && !recorded) return 'پریود تخمینی';
  return kindWords[kind] ?? 'اطلاعات این روز';
}

/** All about one day of the calendar, and where to go from it. */
export function DaySheet(props: Props) {
  const { day, today, cycleDay, symptoms, onClose, onLegend } = props;
  const styles = useThemedStyles(sheet);
  const future = day > today;
  return (
    <CalendarSheet title={formatDateKey(day, 'd MMMM yyyy')} onClose={onClose}>
      <View style={styles.content}>
        <AppText weight="medium" style={styles.headline}>
          {headline(props)}
        </AppText>
        {!future && cycleDay && (
          <AppText style={styles.caption}>{`روز ${toUiDigits(cycleDay)} چرخه`}</AppText>
        )}
        {symptoms.length > 0 && (
          <AppText style={styles.caption}>{`علائم انتخاب‌شده: ${symptoms.join('، ')}`}</AppText>
        )}
        <LogSummary day={day} />
        {future ? (
          <AppText style={styles.caption}>ثبت علائم برای روزهای آینده فعال نیست.</AppText>
        ) : (
          <CalendarButton
            label="ثبت یا ویرایش علائم این روز"
            onPress={() => {
              onClose();
              openLog(day);
            }}
          />
        )}
        <CalendarButton
          text
          label="دیدن این روز در صفحهٔ امروز"
          onPress={() => {
            onClose();
            router.dismissTo('/(app)/(tabs)/today');
          }}
        />
        <CalendarButton text label="راهنمای نشانه‌های تقویم" onPress={onLegend} />
      </View>
    </CalendarSheet>
  );
}

const logSummary = (entry: DailyEntry) =>
  entry.symptoms.length > 0 && entry.note
    ? `${loggedWords(entry)} · دارای یادداشت`
    : loggedWords(entry);

function LogSummary({ day }: { day: DateKey }) {
  const styles = useThemedStyles(sheet);
  const loader = useCallback(() => dailyHealthRepository.get(day), [day]);
  const { data, loading, error, retry } = useReadingResource(loader);
  if (!data) return <ReadingState loading={loading} error={error} onRetry={retry} />;
  return <AppText style={styles.caption}>{logSummary(data)}</AppText>;
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.sm },
    headline: { ...calendarTypography.body, color: colors.ink },
    caption: { ...calendarTypography.caption, color: colors.muted },
  });
