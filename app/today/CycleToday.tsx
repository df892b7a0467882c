import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { meaningOf } from 'domain/life/meanings';
import { router } from 'expo-router';
import { useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import { CycleState } from '@/cycle/CycleState';
import { useJournalDay } from '@/cycle/data/journalDay';
import { CycleSummaryCard } from '@/cycle/summary/CycleSummaryCard';
import { cycleSummaryModel } from '@/cycle/summary/cycleSummaryModel';
import { markGuideTask } from '@/guide/guideStore';
import { HelpHint } from '@/guide/HelpHint';
import { PartnerRow } from '@/partner/PartnerRow';
import { CycleOverview } from './CycleOverview';
import { AssistantRow } from './home/AssistantRow';
import { HomeSection } from './home/HomeSection';
import { QuickActions } from './QuickActions';
import type { TodayParts } from './TodayScreen';
import { useCycleDial } from './useCycleDial';

/** Today for a woman who follows her cycle. */
export function CycleToday(parts: TodayParts) {
  const { cycle, selected, log, advice, insights, reading, dialRef } = parts;
  const styles = useThemedStyles(sheet);
  const { today } = cycle;
  const { ring, dial } = useCycleDial(cycle, selected, dialRef);
  const future = selected > today;
  const isToday = selected === today;
  // What lies below the fold is drawn once the ring stands and answers, or can't be had. From then
  // on it stays, also while the cycle is read again.
  const [settled, setSettled] = useState(false);
  if (!settled && (ring.data || cycle.error)) setSettled(true);
  const unfolded = useDeferredValue(settled, false);
  // She may have recorded her last period on another phone, or before she signed out.
  const hasPeriod = Boolean(cycle.data?.episodes.length);
  useEffect(() => {
    if (hasPeriod) markGuideTask('log-period');
  }, [hasPeriod]);

  return (
    <>
      {ring.data && (
        <CycleOverview
          snapshot={ring.data}
          dial={dial}
          selected={selected}
          today={today}
          advice={advice}
        />
      )}
      {(cycle.loading || cycle.error) && !(dial && ring.status) && (
        <CycleState
          cycle={{
            ...cycle,
            loading: cycle.loading || ring.status === 'busy',
            retry: ring.status ? ring.retry : cycle.retry,
          }}
        />
      )}
      {(dial || !isToday) && (
        <View style={styles.navigation}>
          {isToday ? (
            <AppText style={styles.hint}>روی حلقه بزن یا نشانگر را بکش</AppText>
          ) : (
            <BackToToday today={today} />
          )}
          {dial && <HelpHint id="cycle-colors" label="توضیح رنگ‌های حلقه" />}
        </View>
      )}

      <View style={styles.logHeading}>
        <View style={styles.dash} />
        <AppText weight="bold" role="heading" style={styles.heading}>
          {isToday ? 'ثبت امروز' : `ثبت ${formatDateKey(selected)}`}
        </AppText>
      </View>
      <QuickActions
        day={selected}
        editPeriod={cycle.data?.periodDays.includes(selected) ?? false}
        disabled={future}
      />
      <AppText style={styles.preview}>
        {future ? 'برای روزهای آینده نمی‌شود پریود یا علائم ثبت کرد.' : log?.preview}
      </AppText>
      <AssistantRow detail="پرسش، ثبت علائم و یادداشت ویزیت" />

      {unfolded && (
        <View style={styles.fold}>
          {insights}
          {cycle.data && hasSummary(cycle.data) && <CycleSummaryCard snapshot={cycle.data} />}
          <PartnerRow title="همراهت را دعوت کن" detail="انتخاب اطلاعات قابل‌اشتراک" />
          <View>
            <HomeSection
              title="برای خواندن"
              action="همه مطالب"
              onPress={() => router.navigate('/(app)/(tabs)/insights')}
            />
            {reading}
          </View>
        </View>
      )}
    </>
  );
}

/** Without a whole cycle the summary asks for periods; not everybody has any to add. */
function hasSummary(snapshot: CycleSnapshot): boolean {
  const { episodes, life } = snapshot;
  const { hasCycles, openQuestion } = meaningOf(life.stage);
  const mayAdd = openQuestion === 'firstPeriod' || (episodes.length > 0 && hasCycles);
  return mayAdd || cycleSummaryModel(snapshot).rows.length > 0;
}

function BackToToday({ today }: { today: DateKey }) {
  const styles = useThemedStyles(sheet);
  const select = useJournalDay((state) => state.select);
  return (
    <Press onPress={() => select(today)} style={styles.back}>
      <AppText weight="semibold" style={styles.backLabel}>
        بازگشت به امروز
      </AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    navigation: {
      // As high with the hint as with the button, so that nothing below moves.
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
    },
    hint: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
    back: {
      flex: 1,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
    },
    backLabel: { ...homeTypography.body, textAlign: 'center', color: colors.home.ink },
    logHeading: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    dash: {
      width: 18,
      height: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    heading: { ...homeTypography.heading, color: colors.home.ink },
    preview: {
      ...homeTypography.caption,
      // Its place is kept while it is not known.
      minHeight: homeTypography.caption.lineHeight,
      textAlign: 'center',
      color: colors.home.muted,
    },
    fold: { marginTop: spacing.lg, gap: spacing.xl },
  });
