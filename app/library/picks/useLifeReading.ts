import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { useAccountStore } from '@/core/accountStore';
import { lifeReading } from './lifeReading';

type Cycle = { data: CycleSnapshot | undefined; today: DateKey };

export function useLifeReading({ data, today }: Cycle) {
  const context = useAccountStore(({ account }) => account?.context);
  return lifeReading(context, data?.prediction, today);
}
