import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { useLife } from '@/cycle/data/useLife';
import { lifeReading } from './lifeReading';

type Cycle = { data: CycleSnapshot | undefined; today: DateKey };

export const useLifeReading = (cycle: Cycle) =>
  lifeReading(useLife(cycle), cycle.data, cycle.today);
