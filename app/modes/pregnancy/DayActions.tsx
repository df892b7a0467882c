import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography } from '@/core/tokens';
import { HomeAction } from '@/today/home/HomeAction';
import { WeightLogSheet } from './WeightLogSheet';

type Props = {
  day: DateKey;
  /** Nothing can be logged for a day that has not come. */
  future: boolean;
  entry: DailyEntry | undefined;
  /** Today's, whichever day is selected. */
  week: number | undefined;
  onLogged: () => void;
};

/** What she can log for the selected day, and what she has. */
export function DayActions({ day, future, entry, week, onLogged }: Props) {
  const styles = useThemedStyles(sheet);
  const [weighing, setWeighing] = useState(false);
  const openLogger = () => router.push({ pathname: '/(app)/symptoms', params: { date: day } });
  const subtitle = week === undefined ? undefined : `هفته ${toUiDigits(week)} بارداری`;
  return (
    <>
      <View style={styles.actions}>
        <HomeAction
          label="علائم"
          icon="symptoms"
          primary={Boolean(entry?.symptoms.length)}
          disabled={future}
          onPress={openLogger}
        />
        <HomeAction
          label="داروها"
          icon="care"
          primary={Boolean(entry?.medications.length)}
          disabled={future}
          onPress={openLogger}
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
        {future ? 'برای روزهای آینده نمی‌شود علائم ثبت کرد.' : summaryOf(entry)}
      </AppText>
      {weighing && (
        <WeightLogSheet
          date={day}
          subtitle={subtitle}
          onClose={() => setWeighing(false)}
          onSettled={onLogged}
        />
      )}
    </>
  );
}

function summaryOf(entry: DailyEntry | undefined): string {
  const parts = [
    entry?.symptoms.length && `${toUiDigits(entry.symptoms.length)} علامت`,
    entry?.weightKg !== undefined && `وزن ${toUiDigits(entry.weightKg)} کیلوگرم`,
    entry?.medications.length && `${toUiDigits(entry.medications.length)} دارو یا مکمل`,
  ].filter(Boolean);
  return parts.length > 0 ? parts.join(' · ') : 'هنوز چیزی برای این روز ثبت نشده';
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    actions: { flexDirection: 'row-reverse' },
    summary: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
