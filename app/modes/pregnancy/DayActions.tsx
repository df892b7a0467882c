import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { hasDailyData, loggedWords, signsOf } from '@/diary/dailyEntry';
import type { DailyEntries } from '@/diary/useDailyEntries';
import { HomeAction } from '@/today/home/HomeAction';
import { WeightLogSheet } from './WeightLogSheet';

type Props = {
  day: DateKey;
  /** Nothing can be logged for a day that has not come. */
  future: boolean;
  log: DailyEntries;
  /** Today's, whichever day is selected. */
  week: number | undefined;
};

/** What she can log for the selected day, and what she has. */
export function DayActions({ day, future, log, week }: Props) {
  const styles = useThemedStyles(sheet);
  const entry = log.entries.get(day);
  const [weighing, setWeighing] = useState(false);
  const subtitle = week === undefined ? undefined : `هفته ${toUiDigits(week)} بارداری`;
  return (
    <>
      <View style={styles.actions}>
        <HomeAction
          label="علائم"
          icon="symptoms"
          primary={Boolean(entry?.symptoms.length)}
          disabled={future}
          onPress={() => openLog(day)}
        />
        <HomeAction
          label="داروها"
          icon="care"
          primary={Boolean(entry?.medications.length)}
          disabled={future}
          onPress={() => openLog(day, 'medications')}
        />
        <HomeAction
          label="وزن"
          icon="weight"
          primary={entry?.weightKg !== undefined}
          disabled={future}
          onPress={() => setWeighing(true)}
        />
      </View>
      <AppText style={styles.summary}>
        {future ? 'برای روزهای آینده نمی‌شود علائم ثبت کرد.' : summaryOf(entry, log)}
      </AppText>
      {weighing && (
        <WeightLogSheet
          date={day}
          subtitle={subtitle}
          onClose={() => setWeighing(false)}
          onSettled={log.retry}
        />
      )}
    </>
  );
}

function summaryOf(entry: DailyEntry | undefined, { loading, error }: DailyEntries): string {
  const signs = entry ? signsOf(entry).length : 0;
  const parts = [
    signs > 0 && `${toUiDigits(signs)} علامت`,
    entry?.weightKg !== undefined && `وزن ${toUiDigits(entry.weightKg)} کیلوگرم`,
    entry?.medications.length && `${toUiDigits(entry.medications.length)} دارو یا مکمل`,
  ].filter(Boolean);
  if (parts.length > 0) return parts.join(' · ');
  if (entry && hasDailyData(entry)) return loggedWords(entry);
  if (loading) return '';
  return error ? 'دریافت ثبت‌ها انجام نشد.' : 'هنوز چیزی برای این روز ثبت نشده';
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    actions: { flexDirection: 'row-reverse' },
    summary: {
      ...homeTypography.caption,
      // Its place is kept while it is not known.
      minHeight: homeTypography.caption.lineHeight,
      textAlign: 'center',
      color: colors.home.muted,
    },
  });
