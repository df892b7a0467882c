import type { DateKey } from 'domain/dateKeys';
import { perimenopauseSignals } from 'domain/labels';
import { useAction } from '@/core/loading/useAction';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { hasSignal } from '@/diary/perimenopauseSignals';
import type { DailyEntries } from '@/diary/useDailyEntries';

const [hotFlash = ''] = perimenopauseSignals.heat;

/** Logs a hot flash on a day or takes it back, as the day is stored at that moment. */
export function useHotFlash(day: DateKey, log: DailyEntries) {
  const { busy, failed, run } = useAction();
  // Until her days are read, she is only offered to log one: then no press may take one back.
  const onlyAdds = (log.loading || log.error) && !hasSignal(log.entries.get(day), 'heat');
  const toggle = () =>
    run(async () => {
      try {
        const entry = await dailyHealthRepository.get(day);
        const others = entry.symptoms.filter((label) => label !== hotFlash);
        const logged = others.length < entry.symptoms.length;
        const symptoms = logged ? others : [...others, hotFlash];
        if (!logged || !onlyAdds) await dailyHealthRepository.saveMany([{ ...entry, symptoms }]);
      } finally {
        // It may be kept although its reply got lost: another press would take it back.
        log.retry();
      }
    });
  return { busy, failed, toggle };
}
