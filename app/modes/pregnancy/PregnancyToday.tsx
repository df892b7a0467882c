/*
 * Builds the body of the today screen for a pregnancy as one run of cards and rows. Two values
 * steer it: the progress on today's date, which is either an object with week and due date or a
 * reason handed to DatingPrompt, and the advice tied to the current life stage. Progress decides
 * whether the growth and week cards appear. With a dated pregnancy, advice brings the row for
 * recording its end to the top; without advice that row closes the last group. The day she selects
 * reaches only the log heading and the day actions.
 */
import { pregnancyAnchor } from 'domain/cycle/pregnancy';
import { formatDateKey } from 'domain/jalali';
import { meaningOf } from 'domain/life/meanings';
import { router } from 'expo-router';
import { useAccountStore } from '@/core/account/accountStore';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { useTheme } from '@/core/design/theme';
import { openDating } from '@/core/navigation/openDating';
import { openPregnancyEnd } from '@/core/navigation/openPregnancyEnd';
import { AdviceBox } from '@/core/widgets/AdviceBox';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { useLife } from '@/cycle/data/useLife';
import { pregnancyProgress } from '@/cycle/rules/gestation';
import { PartnerRow } from '@/partner/PartnerRow';
import { AssistantRow } from '@/today/home/AssistantRow';
import type { TodayParts } from '@/today/TodayScreen';
import { CareCard } from '../kit/CareCard';
import { LogHeading } from '../kit/LogHeading';
import { ModeHeading } from '../kit/ModeHeading';
import { ModeNotice } from '../kit/ModeNotice';
import { ModeReading } from '../kit/ModeReading';
import { RowGroup } from '../kit/RowGroup';
import { DatingPrompt } from './DatingPrompt';
import { DayActions } from './DayActions';
import { GrowthCard } from './growthCard/GrowthCard';
import { WarningCard } from './WarningCard';
import { WeekCards } from './WeekCards';

/**
 * The gap in the pattern skips the first feed section and takes the second as `care`, so the order
 * of that list decides which title and text the care card gets.
 */
const {
  feedSections: [, care],
  assistantText,
  disclaimer,
} = experienceProfiles.pregnancy;

/**
 * Shared by the row at the top and the one in the closing group; their opposite tests of `actNow`
 * keep the two from showing together.
 */
const pregnancyEnd = 'وضعیت بارداری‌ات تغییر کرده؟';

export function PregnancyToday({ cycle, diary, selected, insights, reading }: TodayParts) {
  const { today } = cycle;
  const { colors } = useTheme();
  const context = useAccountStore(({ account }) => account?.context);
  const life = useLife(cycle);
  // Falsy when there is no life stage or no advice for it. It also tells the dating row whether it
  // is the last of its group, because the row after it is left out when there is advice.
  const actNow = life && meaningOf(life.stage).actNow;
  // Counted for today, not for the selected day, so opening another day's log leaves the growth
  // card, the week cards and the week given to DayActions as they are. The reason 'undated' turns
  // the dating row's title from correcting a date to recording one.
  const progress = pregnancyProgress(pregnancyAnchor(context), today);
  // Narrows to the dated case once, so the parts below can test `current` and read its week
  // without handling the reasons.
  const current = typeof progress === 'object' ? progress : undefined;
  return (
    <>
      {current && actNow && (
        <>
          <AdviceBox advice={actNow} />
          <HomeRow
            title={pregnancyEnd}
            detail="اگر خبری هست، اینجا ثبتش کن."
            icon="calendar"
            tone="lilac"
            onPress={openPregnancyEnd}
          />
        </>
      )}
      {typeof progress === 'object' ? (
        <GrowthCard current={{ ...progress, dueLabel: formatDateKey(progress.due) }} />
      ) : (
        <DatingPrompt reason={progress} />
      )}
      <LogHeading selected={selected} today={today} />
      <DayActions day={selected} future={selected > today} log={diary} week={current?.week} />
      {insights}
      <WarningCard />
      {current && (
        <>
          <ModeHeading
            title="هفته به هفته"
            action="همه مطالب"
            onPress={() => router.navigate('/(app)/(tabs)/insights')}
          />
          <WeekCards week={current.week} />
        </>
      )}
      <ModeHeading title={care.title} />
      <CareCard
        text={care.body}
        first={{
          label: 'قرارهای مراقبتی',
          detail: 'یادآور هفته بارداری',
          onPress: () => router.push('/(app)/reminders'),
        }}
        today={today}
        visit={{
          label: 'پرسش‌های ویزیت بعدی',
          detail: 'با دستیار کلوا فهرست کن',
          onPress: () =>
            router.push({ pathname: '/(app)/conversation', params: { entry: 'today' } }),
        }}
      />
      <AssistantRow detail={assistantText} />
      <ModeReading>{reading}</ModeReading>
      <PartnerRow title="همراهت را دعوت کن" detail="انتخاب کن چه چیزی را ببیند" />
      <ModeHeading title="مرور و تنظیم" />
      <RowGroup>
        <HomeRow
          title="نمودارها و گزارش‌ها"
          detail="علائم و حال روزهای ثبت‌شده"
          icon="report"
          onPress={() => router.navigate('/(app)/(tabs)/analysis')}
        />
        <HomeRow
          title={progress !== 'undated' ? 'اصلاح زمان بارداری' : 'ثبت زمان بارداری'}
          detail="مبنای تخمین هفته بارداری"
          icon="calendar"
          last={Boolean(actNow)}
          onPress={openDating}
        />
        {/* Children come early, too, and not every pregnancy lasts. */}
        {!actNow && (
          <HomeRow
            title={pregnancyEnd}
            detail="زایمان یا پایان بارداری را هر وقت بود، اینجا ثبت کن."
            icon="calendar"
            last
            onPress={openPregnancyEnd}
          />
        )}
      </RowGroup>
      <ModeNotice text={disclaimer} color={colors.home.accent} />
    </>
  );
}
