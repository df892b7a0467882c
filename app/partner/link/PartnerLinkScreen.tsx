import { useLocalSearchParams } from 'expo-router';
import { useIsCompanion } from '@/core/account/accountStore';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { PartnerState } from '../PartnerState';
import { usePartner } from '../usePartner';
import { PartnerEditor } from './PartnerEditor';

/** Where she chooses what to share and invites, and where a companion enters the code. */
export function PartnerLinkScreen() {
  const { action } = useLocalSearchParams<{ action?: string }>();
  const isCompanion = useIsCompanion();
  const { data, loading, retry } = usePartner({ polling: false });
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
