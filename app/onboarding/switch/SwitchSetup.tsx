import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { useCycle } from '@/cycle/data/useCycle';
import { SetupPage } from '../setup/SetupPage';
import { SwitchReview } from './SwitchReview';
import { type SwitchProps, useSwitchSetup } from './useSwitchSetup';

type Props = SwitchProps & {
  /** Keys of answers that nobody asks her for now. */
  unasked: string[];
  /** Asks once more when the pregnancy ended, and comes back with these answers. */
  onEditEnding: (answers: ProfileAnswers) => void;
};

/** Asks what another goal still has to know, and shows what is known already. */
export function SwitchSetup({ unasked, onEditEnding, ...change }: Props) {
  const { data } = useCycle();
  const run = useSwitchSetup(change);
  return (
    <SetupPage
      run={run}
      cycle={data}
      review={
        <SwitchReview
          run={run}
          cycle={data}
          exit={change.basis.pregnancyExit}
          unasked={unasked}
          onEditEnding={onEditEnding}
        />
      }
      finish="تأیید و ذخیره"
    />
  );
}
