import { tehranDateKey } from 'domain/dateKeys';
import { useCallback, useState } from 'react';
import { confirmLeaving } from '@/core/confirmLeaving';
import { failureCode } from '@/core/failureCode';
import { leaveScreen } from '@/core/leaveScreen';
import { useAction } from '@/core/useAction';
import { useReadingResource } from '@/core/useReadingResource';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { markGuideTask } from '@/help/guide/guideStore';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { checkInQuestions } from './questions';

const messageFor = (failure: unknown) =>
  failureCode(failure) === 'REVISION_CONFLICT'
    ? 'ثبت این روز تغییر کرده است. از فرم خارج شو و دوباره بازش کن تا اطلاعات تازه را ببینی.'
    : 'ذخیره انجام نشد. پاسخ‌ها حفظ شده‌اند؛ دوباره تلاش کن.';

const question = {
  title: 'پاسخ‌ها ذخیره نشده‌اند',
  message: 'از ثبت حال امروز خارج شوی؟',
  stay: 'ادامه',
};

/** One question after the other; the day is saved with the last answer. */
export function useCheckIn() {
  // Midnight moves no answer to the next day.
  const [today, setToday] = useState(() => tehranDateKey());
  const day = useReadingResource(useCallback(() => dailyHealthRepository.get(today), [today]));
  const [given, setGiven] = useState<Record<string, boolean>>({});
  const [index, setIndex] = useState(0);
  const [saved, setSaved] = useState(false);
  const { busy: saving, failure, run, running } = useAction();

  const stored = day.data?.checkIn ?? {};
  const answers = { ...stored, ...given };
  const { topic } = checkInQuestions[index] ?? checkInQuestions[0];
  const answer = answers[topic];

  const save = () =>
    run(async () => {
      if (!day.data) return;
      await dailyHealthRepository.saveMany([{ ...day.data, checkIn: answers }]);
      markGuideTask('check-in');
      setSaved(true);
    });

  const unsaved = !saved && JSON.stringify(answers) !== JSON.stringify(stored);
  useUnsavedWork(unsaved);
  // Days later it would ask about today still, and log into the day on which it was opened.
  useReloadOnReturn(() => {
    const now = tehranDateKey();
    if (unsaved || now === today) return;
    setToday(now);
    setGiven({});
    setIndex(0);
    setSaved(false);
  });
  const close = async () => {
    if (running.current) return;
    if (!unsaved || (await confirmLeaving(question))) leaveScreen();
  };
  const back = () => setIndex(index - 1);
  useHardwareBack(() => {
    if (index > 0 && !saved && !saving) back();
    else close();
    return true;
  });

  return {
    day,
    index,
    answer,
    saving,
    saved,
    failure: failure === undefined ? undefined : messageFor(failure),
    choose: (value: boolean) => setGiven({ ...given, [topic]: value }),
    advance: () => (index < checkInQuestions.length - 1 ? setIndex(index + 1) : save()),
    back,
    close,
  };
}
