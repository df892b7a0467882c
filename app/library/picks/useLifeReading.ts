import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { useAccountStore } from '@/core/accountStore';
import { lifeReading } from './lifeReading';

type Cycle = { data: CycleSnapshot | undefined; today: DateKey };

/** `tested`: she logged a positive pregnancy test since her last period. */
export function useLifeReading({ data, today }: Cycle, tested = false) {
  const context = useAccountStore(({ account }) => account?.context);
  return lifeReading(context, data?.prediction, today, tested);
}
