import type { DateKey } from 'domain/dateKeys';
import { perimenopauseSignals } from 'domain/labels';
import { useRef, useState } from 'react';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';

const [hotFlash = ''] = perimenopauseSignals.heat;

/** Logs a hot flash on a day or takes it back, as the day is stored at that moment. */
export function useHotFlash(day: DateKey, onSaved: () => void) {
  const [state, setState] = useState<'busy' | 'failed'>();
  const running = useRef(false);

  async function toggle() {
    if (running.current) return;
    running.current = true;
    setState('busy');
    try {
      const entry = await dailyHealthRepository.get(day);
      const others = entry.symptoms.filter((label) => label !== hotFlash);
      const logged = others.length < entry.symptoms.length;
      const symptoms = logged ? others : [...others, hotFlash];
      await dailyHealthRepository.saveMany([{ ...entry, symptoms }]);
      setState(undefined);
      onSaved();
    } catch {
      setState('failed');
    }
    running.current = false;
  }

  return { busy: state === 'busy', failed: state === 'failed', toggle };
}
