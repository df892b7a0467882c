import { formatDateKey } from 'domain/jalali';
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Legend } from '@/core/widgets/Legend';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { BleedingAdvice } from '@/cycle/BleedingAdvice';
import { CycleState } from '@/cycle/CycleState';
import { signalDays, signals } from '@/diary/perimenopauseSignals';
import { PartnerRow } from '@/partner/PartnerRow';
import { AssistantRow } from '@/today/home/AssistantRow';
import type { TodayParts } from '@/today/TodayScreen';
import { LogHeading } from '../kit/LogHeading';
import { ModeHeading } from '../kit/ModeHeading';
import { ModeNotice } from '../kit/ModeNotice';
import { ModeReading } from '../kit/ModeReading';
import { RowGroup } from '../kit/RowGroup';
import { LogTiles } from './LogTiles';
import { PatternCard } from './PatternCard';
import { PeriodTimeline } from './PeriodTimeline';
import { FirstHotFlash, WeekCounts } from './RingCentre';
import { SymptomRing } from './SymptomRing';
import { useHotFlash } from './useHotFlash';
import { VisitBox } from './VisitBox';

const { assistantText, disclaimer } = experienceProfiles.perimenopause;

const openAnalysis = () => router.navigate('/(app)/(tabs)/analysis');

/** Today for a woman in the years before menopause. */
export function PerimenopauseToday({ cycle, diary, selected, advice, reading }: TodayParts) {
  const { today, data } = cycle;
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const retry = () => {
    cycle.retry();
    diary.retry();
  };
  const hotFlash = useHotFlash(selected, diary);
  const days = signalDays(diary.entries, today);
  const marked = days.some(({ heat, sweat, sleep }) => heat || sweat || sleep);
  const tone = {
    heat: colors.log.mood.icon,
    sweat: colors.log.digestion.icon,
    sleep: colors.log.care.icon,
  };
  return (
    <>
      <SymptomRing days={days} tone={tone} marked={marked}>
        {marked ? (
          <WeekCounts week={days.slice(-7)} />
        ) : (
          !diary.loading && (
            <FirstHotFlash
              day={selected === today ? 'امروز' : formatDateKey(selected)}
              disabled={hotFlash.busy || selected > today}
              onPress={hotFlash.toggle}
            />
          )
        )}
      </SymptomRing>
      {marked && (
        <>
          <Legend
            centred
            items={signals
              .filter(({ key }) => key !== 'mood')
              .map(({ tint, label }) => ({ color: colors.log[tint].icon, label }))}
          />
          <AppText style={styles.hint}>هر خانه یک روز است؛ امروز بالای حلقه است.</AppText>
        </>
      )}
      <LogHeading selected={selected} today={today} />
      <LogTiles
        selected={selected}
        today={today}
        entry={diary.entries.get(selected)}
        hotFlash={hotFlash}
      />
      <ModeHeading title="الگوی دو هفته اخیر" action="نمودارها" onPress={openAnalysis} />
      <PatternCard days={days.slice(-14)} failed={diary.error} />
      <ModeHeading title="چرخه و خون‌ریزی" />
      {data && !advice && <BleedingAdvice day={today} snapshot={data} />}
      {data && <PeriodTimeline starts={data.episodes.map(({ start }) => start)} today={today} />}
      <CycleState cycle={{ ...cycle, retry }} />
      <AssistantRow detail={assistantText} />
      <ModeHeading title="ویزیت بعدی" />
      <VisitBox />
      <ModeReading>{reading}</ModeReading>
      <PartnerRow title="همراهت را دعوت کن" detail="انتخاب کن چه چیزی از ثبت‌هایت را ببیند" />
      <ModeHeading title="مرور" />
      <RowGroup>
        <HomeRow
          title="نمودارها و گزارش‌ها"
          detail="روند علائم در ماه‌های اخیر"
          icon="report"
          onPress={openAnalysis}
        />
        <HomeRow
          title="تاریخچه چرخه"
          detail="فاصله و طول پریودهای قبلی"
          icon="calendar"
          last
          onPress={() => router.push('/(app)/cycle-history')}
        />
      </RowGroup>
      <ModeNotice text={disclaimer} color={colors.purple} />
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    hint: { ...homeTypography.tiny, textAlign: 'center', color: colors.home.muted },
  });
