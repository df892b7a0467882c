/*
 * Gathers what is known about one day from two sources: the cycle snapshot handed in by the
 * calendar, and the day's log, which it loads itself. The snapshot gives the cycle day at once,
 * while the log brings its own loading and failure state, so the rest of the sheet is usable
 * before it arrives. Bleeding advice draws on both. From here she can go on to the log, the today
 * tab or the legend.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { router } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { CalendarButton } from '@/core/widgets/buttons/CalendarButton';
import { ReadingState } from '@/core/widgets/ReadingState';
import { hasBled, snapshotDay } from '@/cycle/rules/cycleDays';
import { loggedWords, signsOf } from '@/diary/dailyEntry';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { BleedingAdvice } from '../BleedingAdvice';
import { CalendarSheet } from './kit/CalendarSheet';

type Props = {
  day: DateKey;
  today: DateKey;
  /** What the calendar calls it. */
  name: string | undefined;
  /**
   * Undefined leaves out the bleeding advice; the rest of the sheet still shows.
   */
  snapshot: CycleSnapshot | undefined;
  /** Labels of the followed symptoms that she logged on the day. */
  symptoms: string[];
  onClose: () => void;
  onLegend: () => void;
};

/** All about one day of the calendar, and where to go from it. */
export function DaySheet({ day, today, name, snapshot, symptoms, onClose, onLegend }: Props) {
  const styles = useThemedStyles(sheet);
  // Date keys are zero-padded with the year first, so comparing them as strings compares the
  // dates: '2026-06-29' > '2026-06-28' is true. Today itself is not future and can be logged.
  const future = day > today;
  // Shown for today and earlier days only, even if the snapshot gives a number for a day to come.
  const cycleDay = snapshotDay(snapshot, day);
  // Keeps the same function while the day stays the same, so a mere render doesn't hand the
  // resource hook a new loader; another day does.
  const loader = useCallback(() => dailyHealthRepository.get(day), [day]);
  // Its symptoms also go into hasBled. Until the log is there, that check has just the snapshot to
  // go by, so advice may appear once loading ends.
  const log = useReadingResource(loader);
  return (
    <CalendarSheet title={formatDateKey(day, 'd MMMM yyyy')} onClose={onClose}>
      <View style={styles.content}>
        <AppText weight="medium" style={styles.headline}>
          {name ?? 'اطلاعات این روز'}
        </AppText>
        {!future && cycleDay && (
          <AppText style={styles.caption}>{`روز ${toUiDigits(cycleDay)} چرخه`}</AppText>
        )}
        {symptoms.length > 0 && (
          <AppText style={styles.caption}>{`علائم انتخاب‌شده: ${symptoms.join('، ')}`}</AppText>
        )}
        {snapshot && hasBled(day, snapshot, log.data?.symptoms) && (
          <BleedingAdvice day={day} snapshot={snapshot} />
        )}
        {log.data ? (
          <AppText style={styles.caption}>
            {signsOf(log.data).length > 0 && log.data.note
              ? `${loggedWords(log.data)} · دارای یادداشت`
              : loggedWords(log.data)}
          </AppText>
        ) : (
          <ReadingState loading={log.loading} error={log.error} onRetry={log.retry} />
        )}
        {future ? (
          <AppText style={styles.caption}>ثبت علائم برای روزهای آینده فعال نیست.</AppText>
        ) : (
          <CalendarButton
            label="ثبت یا ویرایش علائم این روز"
            onPress={() => {
              // Closed before leaving, so that the sheet doesn't stay open on the calendar behind
              // the log.
              onClose();
              openLog(day);
            }}
          />
        )}
        <CalendarButton
          text
          label="دیدن این روز در صفحهٔ امروز"
          onPress={() => {
            // No day is passed on, because the calendar selected it when it opened this sheet.
            // dismissTo goes back to the tabs if they are in the stack instead of piling another
            // screen on the calendar.
            onClose();
            router.dismissTo('/(app)/(tabs)/today');
          }}
        />
        <CalendarButton text label="راهنمای نشانه‌های تقویم" onPress={onLegend} />
      </View>
    </CalendarSheet>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.sm },
    headline: { ...calendarTypography.body, color: colors.ink },
    caption: { ...calendarTypography.caption, color: colors.muted },
  });
