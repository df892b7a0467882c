import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { moodLabels } from 'domain/labels';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { hasAny, loggedWords } from '@/cycle/data/dailyEntry';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { onForegroundChange } from '@/platform/foreground';

export type DayLog = { symptoms: string[]; preview: string };

const previewOf = (entry: DailyEntry) =>
  hasAny(entry, moodLabels) ? `${loggedWords(entry)} · حال و احساس ثبت شده` : loggedWords(entry);

const logOf = (entry: DailyEntry): DayLog => ({
  symptoms: entry.symptoms,
  preview: previewOf(entry),
});

const failure: DayLog = {
  symptoms: [],
  preview: 'دریافت ثبت‌ها انجام نشد؛ تقویم را باز کن و دوباره تلاش کن.',
};

/**
 * What she logged on a day, read again whenever Today comes into view. Until then, and when it can't be
 * read, it is what the list of all her days holds for it, so that nothing jumps or vanishes.
 */
export function useDayLog(
  day: DateKey,
  entries?: ReadonlyMap<DateKey, DailyEntry>,
): DayLog | undefined {
  const [log, setLog] = useState<DayLog & { day: DateKey }>();
  const [failed, setFailed] = useState<DateKey>();
  useFocusEffect(
    useCallback(() => {
      let latest = 0;
      const read = () => {
        latest += 1;
        const own = latest;
        dailyHealthRepository.get(day).then(
          (entry) => own === latest && setLog({ day, ...logOf(entry) }),
          () => own === latest && setFailed(day),
        );
      };
      read();
      const unsubscribe = onForegroundChange((active) => active && read());
      return () => {
        latest += 1;
        unsubscribe();
      };
    }, [day]),
  );
  if (log?.day === day) return log;
  const listed = entries?.get(day);
  if (listed) return logOf(listed);
  return failed === day ? failure : undefined;
}
