export {
  NotBuiltYet as CompleteProfileScreen,
  NotBuiltYet as ExperienceModeScreen,
  NotBuiltYet as ExperienceSwitchScreen,
  NotBuiltYet as OnboardingRoute,
} from '@/shell/NotBuiltYet';
