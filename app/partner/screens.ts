import { featureScreen } from '@/shell/featureScreen';
import { NotBuiltYet } from '@/shell/NotBuiltYet';

const PROFILE = '/(app)/(tabs)/profile';

export { NotBuiltYet as CompanionSettings } from '@/shell/NotBuiltYet';

export const PartnerHomeRoute = featureScreen('partner', NotBuiltYet, PROFILE);
export const PartnerLinkScreenRoute = featureScreen('partner', NotBuiltYet, PROFILE);
export const PartnerScreenRoute = featureScreen('partner', NotBuiltYet, PROFILE);
export const PartnerLibrary = featureScreen('partner', NotBuiltYet, '/(app)/(tabs)/today');
export const CompanionOnboarding = featureScreen('partner', NotBuiltYet, '/(onboarding)');
