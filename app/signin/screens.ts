export {
  NotBuiltYet as AccountScreen,
  NotBuiltYet as AddPhoneScreen,
  NotBuiltYet as IntroScreen,
  NotBuiltYet as LoginScreen,
  NotBuiltYet as PhoneScreen,
  NotBuiltYet as VerifyScreen,
} from '@/shell/NotBuiltYet';
