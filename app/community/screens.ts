/*
 * Gathers the community's route components, with the three profile screens sharing one feature key
 * and one path.
 */
import { featureScreen } from '@/core/navigation/featureScreen';
import { AvatarScreen } from './profile/AvatarScreen';
import { EditProfileScreen } from './profile/EditProfileScreen';
import { ProfileScreen } from './profile/ProfileScreen';

export { CommunityUnavailable } from './CommunityUnavailable';

const profileScreen = (Screen: () => React.ReactNode) =>
  featureScreen('communityProfile', Screen, '/(app)/(tabs)/profile');

/**
 * Wrapped once at module level: wrapping during a render would make a new component type and
 * remount the screen.
 */
export const CommunityProfileRoute = profileScreen(ProfileScreen);
export const EditProfileRoute = profileScreen(EditProfileScreen);
export const AvatarRoute = profileScreen(AvatarScreen);
