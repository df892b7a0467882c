import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { isTested } from 'domain/life/stage';
import { router } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { openCycle } from '@/core/navigation/openCycle';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { CycleState } from '@/cycle/CycleState';
import { PartnerRow } from '@/partner/PartnerRow';
import { CycleOverview } from '@/today/CycleOverview';
import { AssistantRow } from '@/today/home/AssistantRow';
import { HomeAction } from '@/today/home/HomeAction';
import type { TodayParts } from '@/today/TodayScreen';
import { useCycleDial } from '@/today/useCycleDial';
import { CareCard } from '../kit/CareCard';
import { ModeHeading } from '../kit/ModeHeading';
import { ModeNotice } from '../kit/ModeNotice';
import { ModeReading } from '../kit/ModeReading';
import { RowGroup } from '../kit/RowGroup';
import { DayNavigation } from './DayNavigation';
import { FertileWindowCard } from './FertileWindowCard';
import { SignalsCard } from './SignalsCard';
import { TestLogSheet } from './TestLogSheet';
import { useFertilityInk } from './useFertilityInk';

const {
  feedSections: [, preparation],
  assistantText,
  disclaimer,
} = experienceProfiles.ttc;

const openAnalysis = () => router.navigate('/(app)/(tabs)/analysis');

export function TtcToday({ cycle, diary, selected, advice, reading, dialRef }: TodayParts) {
  const { today, data } = cycle;
  const { ring, dial } = useCycleDial(cycle, selected, dialRef);
  const renewDiary = useEffectEvent(() => {
    if (diary.error) diary.retry();
  });
  // What failed with the cycle comes back with it.
  useEffect(() => {
    if (!cycle.error) renewDiary();
  }, [cycle.error]);
  return (
    <>
      {ring.data ? (
        <CycleOverview
          snapshot={ring.data}
          dial={dial}
          selected={selected}
          today={today}
          advice={advice}
        />
      ) : (
        cycle.loading && <CycleState cycle={cycle} />
      )}
      <DayNavigation selected={selected} today={today} hasDial={dial !== undefined} />
      {cycle.error && !(dial && ring.status) && (
        <CycleState cycle={{ ...cycle, retry: ring.status ? ring.retry : cycle.retry }} />
      )}
      {data && !isTested(data.life.stage) && (
        <FertileWindowCard prediction={data.prediction} today={today} />
      )}
      <ModeHeading title={selected === today ? 'ثبت امروز' : `ثبت ${formatDateKey(selected)}`} />
      <LogActions day={selected} disabled={selected > today} onTestsLogged={diary.retry} />
      <ModeHeading title="نشانه‌های این هفته" action="نمودارها" onPress={openAnalysis} />
      <SignalsCard log={diary} cycle={data} today={today} />
      <AssistantRow detail={assistantText} />
      <ModeHeading title={preparation.title} />
      <CareCard
        text={preparation.body}
        first={{
          label: 'فولیک‌اسید و زمان شروع',
          detail: 'مطالب اقدام به بارداری',
          onPress: () => router.navigate('/(app)/(tabs)/insights'),
        }}
        today={today}
        visit={{
          label: 'پرسش‌های ویزیت پیش از بارداری',
          detail: 'یادداشت ویزیت با دستیار',
          onPress: () =>
            router.push({ pathname: '/(app)/conversation', params: { topic: 'visit' } }),
        }}
      />
      <ModeReading>{reading}</ModeReading>
      <PartnerRow
        title="همراه در مسیر اقدام"
        detail="همراهت را دعوت کن و انتخاب کن چه چیزی را ببیند"
      />
      <ModeHeading title="مرور" />
      <RowGroup>
        <HomeRow
          title="خلاصه چرخه"
          detail="پنجره باروری و ثبت‌های هر چرخه"
          icon="cycle"
          onPress={() => openCycle()}
        />
        <HomeRow
          title="نمودارها و گزارش‌ها"
          detail="روند ثبت‌ها"
          icon="report"
          onPress={openAnalysis}
        />
        <HomeRow
          title="تاریخچه چرخه"
          detail="دیدن چرخه‌های قبلی"
          icon="calendar"
          last
          onPress={() => router.push('/(app)/cycle-history')}
        />
      </RowGroup>
      <ModeNotice text={disclaimer} color={useFertilityInk()} />
    </>
  );
}

type ActionsProps = { day: DateKey; disabled: boolean; onTestsLogged: () => void };

function LogActions({ day, disabled, onTestsLogged }: ActionsProps) {
  const [testing, setTesting] = useState(false);
  const open = (pathname: '/(app)/log-period' | '/(app)/symptoms' | '/(app)/sex-log') => () =>
    router.push({ pathname, params: { date: day } });
  return (
    <View style={styles.actions}>
      <HomeAction
        label="ثبت پریود"
        icon="period"
        primary
        disabled={disabled}
        onPress={open('/(app)/log-period')}
      />
      <HomeAction
        label="علائم"
        icon="symptoms"
        disabled={disabled}
        onPress={open('/(app)/symptoms')}
      />
      <HomeAction
        label="رابطه"
        icon="relationship"
        disabled={disabled}
        onPress={open('/(app)/sex-log')}
      />
      <HomeAction label="تست" icon="test" disabled={disabled} onPress={() => setTesting(true)} />
      {testing && (
        <TestLogSheet date={day} onClose={() => setTesting(false)} onSettled={onTestsLogged} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row-reverse' } });
