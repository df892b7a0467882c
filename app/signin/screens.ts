export { AccountScreen } from './account/AccountScreen';
export { AddPhoneScreen } from './account/AddPhoneScreen';
export { LoginScreen } from './login/LoginScreen';
export { PhoneScreen } from './login/PhoneScreen';
export { VerifyScreen } from './verify/VerifyScreen';
export { WelcomeScreen as IntroScreen } from './welcome/WelcomeScreen';
