/*
 * Sends changes to an onboarding record and returns the record as saved. saveRecord bundles the
 * repository, the request and a basis string into one Saving for the shared sender, whose
 * callbacks say how to send it, when two savings have the same basis and how to rebuild one on a
 * later revision. saveKeptRecord saves through saveRecord first and then completes the record
 * again.
 */
import type { OnboardingRecord, SaveOnboardingRequest } from 'domain/api/account';
import type { AccountRepository } from '../backend/accountRepository';
import { createRevisedWrites } from '../loading/revisedWrites';
import { useAccountStore } from './accountStore';

type RecordChange = Pick<SaveOnboardingRequest, 'answers' | 'context'> & { step?: string };
type Saving = { repository: AccountRepository; request: SaveOnboardingRequest; basis: string };

/**
 * After the first setup she may think better only of answers: another mode, or another end of a
 * pregnancy, is reviewed anew.
 */
const basisOf = ({ revision, completedAt }: OnboardingRecord, { context }: RecordChange) =>
  JSON.stringify([
    useAccountStore.getState().account?.profile.userId,
    revision,
    context?.expectedRevision,
    completedAt && [context?.mode, context?.pregnancyExit],
  ]);

const send = createRevisedWrites({
  send: ({ repository, request }: Saving) => repository.saveOnboarding(request),
  // For a record not yet completed the basis leaves out mode and pregnancyExit, so two changes
  // that differ only in these still count as the same basis.
  isOnSame: ({ basis }, earlier) => basis === earlier.basis,
  onTop: async ({ repository, request, basis }, _, { revision }) => {
    // The context has a revision of its own, so it is read afresh; an account without a context
    // counts as revision 0.
    const { context } = await repository.getAccount();
    const change = request.context && {
      ...request.context,
      expectedRevision: context?.revision ?? 0,
      // It has ended already.
      pregnancyExit: undefined,
    };
    return {
      repository,
      request: { ...request, expectedRevision: revision, context: change },
      basis,
    };
  },
  readsLater: true,
});

export const saveRecord = (
  repository: AccountRepository,
  record: OnboardingRecord,
  change: RecordChange,
): Promise<OnboardingRecord> =>
  send({
    repository,
    request: {
      expectedRevision: record.revision,
      schemaVersion: 1,
      step: record.step,
      dataClass: 'real',
      ...change,
    },
    basis: basisOf(record, change),
  });

/** Saves a record without reopening it: one that was complete is completed again. */
export async function saveKeptRecord(
  repository: AccountRepository,
  record: OnboardingRecord,
  change: RecordChange,
) {
  // Completion takes the revision that the save returned, not the one passed in; if the save
  // fails, nothing is completed.
  const { revision } = await saveRecord(repository, record, change);
  if (record.completedAt) await repository.completeOnboarding(revision);
}
