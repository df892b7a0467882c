import type { CommunityProfile } from 'domain/community';
import { signedInRequest } from '@/core/session';

const path = '/v1/me/community/profile';
const request = signedInRequest('AUTH_NOT_CONNECTED');

export const communityRepository = {
  getProfile: () => request<CommunityProfile>(path),
  /** Gives the profile as it is kept. */
  saveProfile: (profile: CommunityProfile) => request<CommunityProfile>(path, 'PUT', profile),
};
