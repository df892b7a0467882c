import type { DateKey } from 'domain/dateKeys';
import { perimenopauseSignals } from 'domain/labels';
import { useAction } from '@/core/useAction';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';

const [hotFlash = ''] = perimenopauseSignals.heat;

/** Logs a hot flash on a day or takes it back, as the day is stored at that moment. */
export function useHotFlash(day: DateKey, onSaved: () => void) {
  const { busy, failed, run } = useAction();
  const toggle = () =>
    run(async () => {
      const entry = await dailyHealthRepository.get(day);
      const others = entry.symptoms.filter((label) => label !== hotFlash);
      const logged = others.length < entry.symptoms.length;
      const symptoms = logged ? others : [...others, hotFlash];
      await dailyHealthRepository.saveMany([{ ...entry, symptoms }]);
      onSaved();
    });
  return { busy, failed, toggle };
}
