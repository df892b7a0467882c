export { OnboardingRoute } from './OnboardingRoute';
export { CompleteProfileScreen } from './profile/CompleteProfileScreen';
export { ExperienceModeScreen } from './switch/ExperienceModeScreen';
export { ExperienceSwitchScreen } from './switch/ExperienceSwitchScreen';
