import { featureScreen } from '@/shell/featureScreen';
import { NotBuiltYet } from '@/shell/NotBuiltYet';

export { CommunityUnavailable } from './CommunityUnavailable';

const profileScreen = () => featureScreen('communityProfile', NotBuiltYet, '/(app)/(tabs)/profile');

export const CommunityProfileRoute = profileScreen();
export const EditProfileRoute = profileScreen();
export const AvatarRoute = profileScreen();
