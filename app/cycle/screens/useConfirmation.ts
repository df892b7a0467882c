import type { CyclePrediction } from 'domain/api/cycle';
import { useAction } from '@/core/useAction';
import { cycleJournalRepository } from '../data/cycleJournalRepository';

/** Her word that no new period has begun. */
export function useConfirmation(
  { generatedOn, inputRevision }: CyclePrediction,
  onDone?: () => void,
) {
  const { busy, failed, run } = useAction();
  const confirm = () =>
    run(async () => {
      await cycleJournalRepository.confirmNoNewPeriod(generatedOn, inputRevision);
      onDone?.();
    });
  return { busy, failed, confirm };
}
