import { defaultCommunityProfile } from 'domain/community';
import { type ReactNode, useEffect } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { useCommunityProfile } from '../communityProfileStore';
import { ProfilePending } from './ProfilePending';

type Props = { title: string; children: ReactNode };

/**
 * Opens a form on her profile once that is known. A browser may begin on this page, and whatever was
 * saved from an empty form would replace the profile that she has.
 */
export function ProfileForm({ title, children }: Props) {
  const isKnown = useAppStore(({ socialProfile }) => socialProfile !== defaultCommunityProfile);
  useEffect(() => {
    if (!isKnown) useCommunityProfile.getState().load();
  }, [isKnown]);
  if (isKnown) return children;
  return (
    <JournalFrame>
      <JournalHeader title={title} />
      <ProfilePending />
    </JournalFrame>
  );
}
