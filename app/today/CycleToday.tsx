import { addDateDays, type DateKey, daysBetween, parseISODate } from 'domain/dateKeys';
import { formatJalali } from 'domain/jalali';
import { router } from 'expo-router';
import type { ReactElement, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAppStore } from '@/core/appStore';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';
import { CycleOverview } from '@/cycle/CycleOverview';
import { cycleDisplayPreferences } from '@/cycle/data/calendarFilters';
import type { useCycle } from '@/cycle/data/useCycle';
import { usePms } from '@/cycle/data/usePms';
import { useRingRefresh } from '@/cycle/data/useRingRefresh';
import { CycleSummaryCard } from '@/cycle/summary/CycleSummaryCard';
import { HelpHint } from '@/help/guide/HelpHint';
import { ReadingState } from '@/library/ReadingState';
import { features } from '@/shell/features';
import { CycleDial } from './dial/cycleWheel';
import { HomeRow } from './home/HomeRow';
import { HomeSection } from './home/HomeSection';
import { useJournalDay } from './journalDay';
import { QuickActions } from './QuickActions';
import { ReadingPicks } from './ReadingPicks';
import { ringDays } from './ringDays';
import type { DayLog } from './useDayLog';

type Props = {
  cycle: ReturnType<typeof useCycle>;
  selected: DateKey;
  log: DayLog | undefined;
  interests: string[];
  insights: ReactElement;
  dialRef: Ref<View>;
};

/** Today for a woman who follows her cycle. */
export function CycleToday({ cycle, selected, log, interests, insights, dialRef }: Props) {
  const styles = useThemedStyles(sheet);
  const { today } = cycle;
  const ring = useRingRefresh(cycle);
  const dial = useDial(ring, today, selected, dialRef);
  const future = selected > today;
  const isToday = selected === today;

  return (
    <>
      {ring.data && <CycleOverview snapshot={ring.data} dial={dial} future={future} />}
      {(cycle.loading || cycle.error) && !(ring.data && ring.status) && (
        <ReadingState
          loading={cycle.loading}
          error={cycle.error}
          onRetry={cycle.retry}
          loadingTitle="در حال دریافت چرخه"
          errorTitle="دریافت چرخه انجام نشد"
          errorDetail="اتصال را بررسی کن و دوباره تلاش کن."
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
          {isToday
            ? 'ثبت امروز'
            : `ثبت ${formatJalali(parseISODate(selected) ?? new Date(), 'd MMMM')}`}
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
      {features.assistant && <AssistantRow />}

      <View style={styles.fold}>
        {insights}
        {cycle.data && <CycleSummaryCard snapshot={cycle.data} />}
        {features.partner && <PartnerRow />}
        <View>
          <HomeSection
            title="برای خواندن"
            action="همه مطالب"
            onPress={() => router.navigate('/(app)/(tabs)/insights')}
          />
          <ReadingPicks symptoms={log?.symptoms ?? []} interests={interests} />
        </View>
      </View>
    </>
  );
}

/** The dial, while the selected day lies on it. */
function useDial(
  ring: ReturnType<typeof useRingRefresh>,
  today: DateKey,
  selected: DateKey,
  targetRef: Ref<View>,
) {
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const select = useJournalDay((state) => state.select);
  const pms = usePms();
  const anchor = ring.data?.prediction.anchorStart;
  const days = ringDays(ring.data, today, pms.data, cycleDisplayPreferences(answers));
  if (!anchor || days.length === 0) return undefined;
  const day = daysBetween(anchor, selected) + 1;
  if (day < 1 || day > days.length) return undefined;
  return (
    <CycleDial
      day={day}
      days={days}
      today={daysBetween(anchor, today) + 1}
      onSelect={(picked) => select(addDateDays(anchor, picked - 1))}
      status={ring.status}
      onRetry={ring.retry}
      notice={ring.notice}
      onDismissNotice={ring.dismissNotice}
      targetRef={targetRef}
    />
  );
}

function BackToToday({ today }: { today: DateKey }) {
  const styles = useThemedStyles(sheet);
  const select = useJournalDay((state) => state.select);
  return (
    <Pressable
      role="button"
      aria-label="بازگشت به امروز"
      onPress={() => select(today)}
      style={({ pressed }) => [styles.back, pressed && styles.pressed]}
    >
      <AppText weight="semibold" style={styles.backLabel}>
        بازگشت به امروز
      </AppText>
    </Pressable>
  );
}

const AssistantRow = () => (
  <HomeRow
    title="دستیار کلوا"
    detail="پرسش، ثبت علائم و یادداشت ویزیت"
    icon="assistant"
    tone="lilac"
    onPress={() => router.push({ pathname: '/(app)/conversation', params: { entry: 'today' } })}
  />
);

const PartnerRow = () => (
  <HomeRow
    title="همراهت را دعوت کن"
    detail="انتخاب اطلاعات قابل‌اشتراک"
    icon="partner"
    tone="sage"
    onPress={() => router.push('/(app)/partner-link')}
  />
);

const sheet = (colors: Palette) =>
  StyleSheet.create({
    navigation: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'center' },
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
    pressed: { opacity: 0.72 },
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
