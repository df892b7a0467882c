import { useLocalSearchParams } from 'expo-router';
import { useIsCompanion } from '@/core/account/accountStore';
import { useFocusedResource } from '@/core/loading/useFocusedResource';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { PartnerState } from '../PartnerState';
import { partnerRepository } from '../partnerRepository';
import { PartnerEditor } from './PartnerEditor';

/** Where she chooses what to share and invites, and where a companion enters the code. */
export function PartnerLinkScreen() {
  const { action } = useLocalSearchParams<{ action?: string }>();
  const isCompanion = useIsCompanion();
  // Whatever the day: midnight takes away neither her choices nor the code.
  const { data, loading, retry } = useFocusedResource(partnerRepository.snapshot);
  return (
    <JournalFrame>
      {data ? (
        <PartnerEditor snapshot={data} joining={isCompanion || action === 'accept'} />
      ) : (
        <>
          <JournalHeader title="اتصال همراه" />
          <PartnerState loading={loading} onRetry={retry} />
        </>
      )}
    </JournalFrame>
  );
}
