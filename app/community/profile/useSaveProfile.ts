import type { CommunityProfile } from 'domain/community';
import { router, useNavigation } from 'expo-router';
import { useEffect } from 'react';
import { useCommunityProfile } from '../communityProfileStore';

/** Saves a part of her profile and then leaves the screen, unless she has left it herself. */
export function useSaveProfile() {
  const navigation = useNavigation();
  const { saving, error, save, clearError } = useCommunityProfile();
  useEffect(() => clearError, [clearError]);
  return {
    saving,
    error,
    clearError,
    async submit(change: Partial<CommunityProfile>) {
      if ((await save(change)) && navigation.isFocused()) router.back();
    },
  };
}
