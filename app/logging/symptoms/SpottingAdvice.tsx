import type { DateKey } from 'domain/dateKeys';
import { BleedingAdvice } from '@/cycle/BleedingAdvice';
import { useCycle } from '@/cycle/data/useCycle';

/** At some stages of life a single spot can't wait. */
export function SpottingAdvice({ day }: { day: DateKey }) {
  const { data } = useCycle();
  return data && <BleedingAdvice day={day} snapshot={data} />;
}
