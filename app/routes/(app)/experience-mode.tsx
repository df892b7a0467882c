export { ExperienceModeScreen as default } from '@/onboarding/screens';
