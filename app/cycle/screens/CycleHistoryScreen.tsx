import type { CycleHistoryItem, CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { bleedingOn } from 'domain/life/recordedBleeding';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { openCycle } from '@/core/navigation/openCycle';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { Press } from '@/core/widgets/Press';
import { ReadingState } from '@/core/widgets/ReadingState';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { ScreenHelpLink } from '@/guide/ScreenHelpLink';
import { CycleState } from '../CycleState';
import { useCycle } from '../data/useCycle';

export function CycleHistoryScreen() {
  const cycles = useCycle();
  const { data } = cycles;
  return (
    <JournalPage title="تاریخچه چرخه">
      <JournalIntro title="مرور چرخه‌ها" subtitle="چرخهٔ فعلی و چرخه‌های پیشین" />
      <JournalNotice>
        این تاریخچه از ثبت‌های تو محاسبه می‌شود. برای کنار گذاشتن یک چرخه از تخمین، جزئیاتش را باز کن.
      </JournalNotice>
      {!data ? (
        <CycleState cycle={cycles} />
      ) : data.episodes.length > 0 ? (
        <Cycles snapshot={data} />
      ) : (
        <NoCycles />
      )}
    </JournalPage>
  );
}

/**
 * Newest first. A period that was followed by a pregnancy began no cycle, nor did bleeding that is no
 * period, and neither is forgotten.
 */
function Cycles({ snapshot }: { snapshot: CycleSnapshot }) {
  const styles = useThemedStyles(sheet);
  const { history, episodes, periodDays, periodBlockedRanges } = snapshot;
  return [...episodes].reverse().map(({ start, end = start }, index, all) => {
    const cycle = history.find((item) => item.start === start);
    if (cycle) return <CycleCard key={start} cycle={cycle} />;
    const next = all[index - 1]?.start;
    const isBeforePregnancy = periodBlockedRanges.some(
      (pregnancy) => start < pregnancy.start && (!next || pregnancy.start < next),
    );
    const { name } = bleedingOn(start, snapshot);
    const isPartOfIt = (day: DateKey) =>
      start <= day && day <= end && bleedingOn(day, snapshot).name === name;
    const bled = periodDays.filter(isPartOfIt).length;
    return (
      <JournalCard key={start}>
        <AppText style={styles.caption}>{formatDateKey(start, 'yyyy')}</AppText>
        <AppText weight="semibold" style={styles.title}>
          {isBeforePregnancy ? 'آخرین پریود پیش از بارداری' : name}
        </AppText>
        <AppText style={styles.caption}>
          {`شروع از ${formatDateKey(start)} · ${toUiDigits(bled)} روز خون‌ریزی ثبت‌شده`}
        </AppText>
      </JournalCard>
    );
  });
}

const leftOutWords = {
  user_marked_exception: 'کنارگذاشته‌شده از پیش‌بینی به انتخاب تو',
  hormonal_method: 'با روش هورمونی؛ در پیش‌بینی حساب نمی‌شود',
  after_birth: 'پس از زایمان یا در شیردهی؛ در پیش‌بینی حساب نمی‌شود',
  unusual_interval: 'با بقیهٔ چرخه‌ها فرق زیادی دارد؛ بازش کن و بررسی کن',
};

function CycleCard({ cycle }: { cycle: CycleHistoryItem }) {
  const styles = useThemedStyles(sheet);
  const leftOut = cycle.current ? null : cycle.leftOut;
  const { current, start, periodDays } = cycle;
  const days = current ? cycle.elapsed : cycle.length;
  const share = Math.min(100, (periodDays / Math.max(1, days)) * 100);
  const length = current ? 'روز از شروع چرخه' : 'روز طول چرخه';
  const title = current ? 'چرخه فعلی' : 'چرخه قبلی';
  const since = `شروع از ${formatDateKey(start)}`;
  const open = () => openCycle(current ? undefined : start);
  return (
    <JournalCard tone={current ? 'lilac' : 'plain'}>
      <AppText style={styles.caption}>{formatDateKey(start, 'yyyy')}</AppText>
      <HomeRow
        title={title}
        spoken={`${title}، ${since}`}
        detail={since}
        icon="cycle"
        last
        onPress={open}
      />
      <View style={styles.track}>
        <View style={[styles.share, { width: `${share}%` }]} />
      </View>
      <AppText style={styles.caption}>
        {`${toUiDigits(days)} ${length} · ${toUiDigits(periodDays)} روز خون‌ریزی ثبت‌شده`}
      </AppText>
      {leftOut === 'unusual_interval' ? (
        <Press onPress={open} style={styles.review}>
          <AppText style={[styles.caption, styles.link]}>{leftOutWords[leftOut]}</AppText>
        </Press>
      ) : (
        leftOut && (
          <AppText style={styles.caption}>
            {leftOutWords[leftOut] ?? 'در پیش‌بینی حساب نمی‌شود'}
          </AppText>
        )
      )}
    </JournalCard>
  );
}

function NoCycles() {
  return (
    <>
      <ReadingState
        title="هنوز چرخه‌ای ثبت نشده"
        detail="چرخه از روز اول یک پریود شروع می‌شود. اگر پریودهای ماه‌های قبل یادت هست، آن‌ها را هم ثبت کن تا تخمین‌ها زودتر شکل بگیرند."
      />
      <JournalCard>
        <JournalButton label="ثبت پریودهای قبلی" onPress={openPeriodEditor} />
      </JournalCard>
      <ScreenHelpLink helpId="past-cycles" />
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    review: { minHeight: 44, justifyContent: 'center' },
    link: { textDecorationLine: 'underline', color: colors.home.ink },
    track: {
      height: 10,
      marginVertical: spacing.xs,
      flexDirection: 'row-reverse',
      overflow: 'hidden',
      borderRadius: radius.pill,
      backgroundColor: colors.home.line,
    },
    share: { height: 10, borderRadius: radius.pill, backgroundColor: colors.cycleRing.period },
  });
