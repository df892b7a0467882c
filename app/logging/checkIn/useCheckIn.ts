/*
 * Walks through the check-in questions for one day and saves the answers with the last of them.
 * What is stored for the day is read first and the choices made here are laid over it, so an
 * earlier answer shows until another is chosen. Choosing only changes state; advancing from the
 * last question writes the day, and closing asks first while an answer still differs from what is
 * stored.
 */
import { tehranDateKey } from 'domain/dateKeys';
import { useCallback, useState } from 'react';
import { useAction } from '@/core/loading/useAction';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { useReloadOnReturn } from '@/core/loading/useReloadOnReturn';
import { confirmLeaving } from '@/core/navigation/confirmLeaving';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { markGuideTask } from '@/guide/guideStore';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { saveChangedDays } from '../changedDays';
import { checkInQuestions } from './questions';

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
  const { busy: saving, failed, run, running } = useAction();

  const stored = day.data?.checkIn ?? {};
  const answers = { ...stored, ...given };
  const { topic } = checkInQuestions[index] ?? checkInQuestions[0];
  const answer = answers[topic];

  const save = () =>
    run(async () => {
      if (!day.data) return;
      const now = { ...day.data, checkIn: answers };
      await saveChangedDays(dailyHealthRepository, [{ read: day.data, now }]);
      markGuideTask('check-in');
      setSaved(true);
    });

  // The stored answers are spread first and keep their key order, so choosing the same answer
  // again gives the same text: {a: true} over {a: true} is no change, {a: false} is one.
  const unsaved = !saved && JSON.stringify(answers) !== JSON.stringify(stored);
  useUnsavedWork(unsaved);
  // Days later it would ask about today still, and log into the day on which it was opened.
  useReloadOnReturn(() => {
    const now = tehranDateKey();
    if (unsaved) return;
    // On the same day only the reading is renewed; the question on screen stays.
    if (now === today) return day.retry();
    setToday(now);
    setGiven({});
    setIndex(0);
    setSaved(false);
  });
  const close = async () => {
    // Read at the press and not from the render, so a save under way keeps the screen open.
    if (running.current) return;
    if (!unsaved || (await confirmLeaving(question))) leaveScreen();
  };
  const back = () => setIndex(index - 1);
  useHardwareBack(() => {
    if (index > 0 && !saved && !saving) back();
    else close();
  });

  return {
    day,
    index,
    answer,
    saving,
    saved,
    failed,
    choose: (value: boolean) => setGiven({ ...given, [topic]: value }),
    advance: () => (index < checkInQuestions.length - 1 ? setIndex(index + 1) : save()),
    back,
    close,
  };
}
