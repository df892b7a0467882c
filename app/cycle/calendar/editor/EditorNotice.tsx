import { endingBehindBleeding } from 'domain/cycle/pregnancy';
import { bleedingOn } from 'domain/life/recordedBleeding';
import { router } from 'expo-router';
import { endingDayPage, endingTitles } from '@/core/account/ending';
import { AdviceLink, BleedingAdvice } from '../../BleedingAdvice';
import type { usePeriodEditor } from './usePeriodEditor';

type Props = Pick<ReturnType<typeof usePeriodEditor>, 'selection' | 'today'> & {
  loaded: NonNullable<ReturnType<typeof usePeriodEditor>['loaded']>;
};

/** Whoever opens the editor most likely bleeds: what that means at her stage of life. */
export function EditorNotice({ loaded, selection, today }: Props) {
  const { days, snapshot } = loaded;
  const added = selection.filter((day) => !days.includes(day));
  // Days before it can't be marked: whoever told another day than the true one looks for them here.
  const ending = endingBehindBleeding(today, loaded.blockedRanges);
  const isNoPeriod = (day: string) => bleedingOn(day, snapshot).advice !== null;
  return (
    <BleedingAdvice
      day={[today, ...added].find(isNoPeriod) ?? today}
      snapshot={snapshot}
      note={
        isPregnant(loaded)
          ? 'در بازهٔ بارداری، ثبت پریود تازه فعال نیست. می‌توانی ثبت‌های اشتباه را حذف کنی.'
          : undefined
      }
      shrinks
    >
      {ending && (
        <AdviceLink
          label={`اصلاح ${endingTitles[ending] ?? endingTitles.ended}`}
          onPress={() => router.push(endingDayPage)}
        />
      )}
    </BleedingAdvice>
  );
}

export const isPregnant = ({ blockedRanges }: Pick<Props['loaded'], 'blockedRanges'>): boolean =>
  blockedRanges.some(({ end }) => end === null);
