import type { CycleSnapshot } from 'domain/api/cycle';
import { cyclePersonalization } from 'domain/cycle/personalization';
import { toUiDigits } from 'domain/digits';
import { meaningOf } from 'domain/life/meanings';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, readingTypography, spacing } from '@/core/design/tokens';
import { useAction } from '@/core/loading/useAction';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { ScreenHelpLink } from '@/guide/ScreenHelpLink';
import { CycleState } from '../CycleState';
import { CalendarSheet } from '../calendar/kit/CalendarSheet';
import { cycleJournalRepository } from '../data/cycleJournalRepository';
import { useCycle } from '../data/useCycle';
import { usualCycleLength } from '../rules/countedLengths';

const days = (length: number | null | undefined) =>
  length ? `${toUiDigits(length)} روز` : 'ثبت نشده';

export function CycleSettingsScreen() {
  const styles = useThemedStyles(sheet);
  const cycle = useCycle();
  const { data } = cycle;
  const isOn = data?.personalization?.forecastEnabled !== false;
  const pause = isOn && data && meaningOf(data.life.stage).insteadOfForecast;
  const answered = useAnsweredPeriodLength();
  const { saving, failed, setForecast } = useForecastSwitch(data);
  const [explained, setExplained] = useState(false);
  const openMethod = (kind: 'cycle' | 'period') => () =>
    router.push({ pathname: '/(app)/cycle-prediction-method', params: { kind } });
  return (
    <JournalPage title="چرخه و تخمک‌گذاری" onClose={() => leaveScreen('/(app)/(tabs)/profile')}>
      {data ? (
        <>
          <GroupLabel title="تنظیمات چرخه" />
          <SettingsCard>
            <LinkRow
              icon="cycle"
              title="طول چرخه"
              subtitle={days(usualCycleLength(data))}
              divided
              onPress={openMethod('cycle')}
            />
            <LinkRow
              icon="period"
              title="مدت پریود"
              subtitle={days(data.usualPeriodLength ?? answered)}
              divided
              onPress={openMethod('period')}
            />
            <LinkRow
              icon="help"
              title="این عددها چطور مشخص می‌شوند؟"
              onPress={() => setExplained(true)}
            />
          </SettingsCard>
          <GroupLabel title="پیش‌بینی چرخه" />
          <SettingsCard>
            <SwitchRow
              icon="bell"
              title="پیش‌بینی و یادآورهای چرخه"
              value={isOn}
              disabled={saving}
              onChange={setForecast}
            />
          </SettingsCard>
          {pause && <AppText style={styles.pause}>{pause}</AppText>}
        </>
      ) : (
        <CycleState cycle={cycle} />
      )}
      <ScreenHelpLink helpId="cycle-settings" />
      {saving && (
        <AppText aria-live="polite" style={styles.state}>
          در حال ذخیره…
        </AppText>
      )}
      {failed && (
        <AppText aria-live="polite" style={[styles.state, styles.failed]}>
          تنظیم ذخیره نشد. دوباره تلاش کن.
        </AppText>
      )}

      {explained && (
        <CalendarSheet title="طول چرخه و مدت پریود" onClose={() => setExplained(false)}>
          <AppText style={styles.explanation}>
            طول چرخه فاصلهٔ شروع یک پریود تا شروع پریود بعدی است. مدت پریود تعداد روزهای خون‌ریزی است.
          </AppText>
          <AppText style={styles.explanation}>
            این مقدارها بر اساس روش انتخابی، از ثبت‌های خودت یا عددی که وارد کرده‌ای می‌آیند. برای
            تغییر روش، روی طول چرخه یا مدت پریود بزن.
          </AppText>
        </CalendarSheet>
      )}
    </JournalPage>
  );
}

/** What she said when she set up the app; an older answer stands under another name. */
function useAnsweredPeriodLength(): number | undefined {
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const text = answers['period-length.0']?.[0] || answers['cycle-lengths.1']?.[0];
  return Number(text) || undefined;
}

/** The switch moves when the new snapshot is in, not before. */
function useForecastSwitch(snapshot: CycleSnapshot | undefined) {
  const { busy: saving, failed, run } = useAction();
  const setForecast = (forecastEnabled: boolean) =>
    run(async () => {
      if (!snapshot) return;
      await cycleJournalRepository.savePersonalization(
        { ...cyclePersonalization(snapshot), forecastEnabled },
        snapshot.prediction.inputRevision,
      );
    });
  return { saving, failed, setForecast };
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    pause: {
      ...readingTypography.caption,
      marginTop: spacing.sm,
      marginHorizontal: spacing.xl,
      color: colors.home.muted,
    },
    state: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      textAlign: 'center',
      color: colors.home.muted,
    },
    failed: { color: colors.danger },
    explanation: { ...calendarTypography.body, marginBottom: spacing.sm, color: colors.ink },
  });
