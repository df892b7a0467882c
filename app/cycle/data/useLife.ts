import type { CycleSnapshot } from 'domain/api/cycle';
import { isPregnancy } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { type Life, pregnancyOn } from 'domain/life/stage';
import { useAccountStore } from '@/core/account/accountStore';

type Cycle = { data?: CycleSnapshot; today: DateKey };

/** Whether her last pregnancy was lost. The account tells it before her cycle is known. */
export function useHasLost({ data }: Pick<Cycle, 'data'>): boolean {
  const exit = useAccountStore(({ account }) => account?.context?.pregnancyExit);
  return (data ? data.life.lastPregnancy : exit?.reason) === 'ended';
}

/** Where she stands in her life. A pregnancy is known from the account alone, before her cycle is. */
export function useLife({ data, today }: Cycle): Life | undefined {
  const context = useAccountStore(({ account }) => account?.context);
  return context && isPregnancy(context) ? pregnancyOn(context, today) : data?.life;
}
