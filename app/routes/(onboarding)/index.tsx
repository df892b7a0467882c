export { OnboardingRoute as default } from '@/onboarding/screens';
