import type { CycleSnapshot } from 'domain/api/cycle';
import type { ExperienceMode } from 'domain/experience';
import { meaningOf } from 'domain/life/meanings';
import { useAccountStore } from '@/core/account/accountStore';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { calendarEstimate, EstimateCard, noContraception } from '../setup/pages/EstimateCard';
import { comingLife } from './comingLife';

type Props = { mode: ExperienceMode; answers: ProfileAnswers; cycle: CycleSnapshot | undefined };

/** Another goal's estimates come once it is saved; whether there will be any is known before. */
export function ComingEstimate({ mode, answers, cycle }: Props) {
  const held = useAccountStore(({ account }) => account?.context);
  const life = held && cycle && comingLife(mode, answers, held, cycle);
  const instead = life && meaningOf(life.stage).insteadOfForecast;
  return instead ? (
    <EstimateCard estimate={instead} note={noContraception} />
  ) : (
    <EstimateCard estimate="تخمین‌ها پس از ذخیرهٔ تجربه به‌روز می‌شوند." note={calendarEstimate} />
  );
}
