import { featureScreen } from '@/core/navigation/featureScreen';
import { CompanionOnboarding as Onboarding } from './CompanionOnboarding';
import { PartnerScreen } from './connection/PartnerScreen';
import { PartnerHome } from './home/PartnerHome';
import { PartnerLibrary as Library } from './learning/PartnerLibrary';
import { PartnerLinkScreen } from './link/PartnerLinkScreen';

const PROFILE = '/(app)/(tabs)/profile';

export { CompanionSettings } from './CompanionSettings';

export const PartnerHomeRoute = featureScreen('partner', PartnerHome, PROFILE);
export const PartnerLinkScreenRoute = featureScreen('partner', PartnerLinkScreen, PROFILE);
export const PartnerScreenRoute = featureScreen('partner', PartnerScreen, PROFILE);
export const PartnerLibrary = featureScreen('partner', Library, '/(app)/(tabs)/today');
export const CompanionOnboarding = featureScreen('partner', Onboarding, '/(onboarding)');
