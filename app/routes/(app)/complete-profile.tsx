export { CompleteProfileScreen as default } from '@/onboarding/screens';
