import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { Life } from 'domain/life/stage';
import { useAppStore } from '@/core/account/appStore';
import { isUnderage } from '@/core/answers/underage';
import { useHasLost, useLife } from '@/cycle/data/useLife';
import { lifeReading } from './lifeReading';

type Cycle = { data: CycleSnapshot | undefined; today: DateKey };

const afterLoss: Life = { stage: 'sinceLoss', lastPregnancy: 'ended' };

/** Of a loss the account tells before her cycle is known, or while it can't be had. */
export function useLifeReading(cycle: Cycle) {
  const hasLost = useHasLost(cycle);
  const life = useLife(cycle) ?? (hasLost ? afterLoss : undefined);
  const underage = useAppStore((state) => isUnderage(state.experience, state.profileAnswers));
  return lifeReading(life, cycle.data, cycle.today, underage);
}
