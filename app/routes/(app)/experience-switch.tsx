export { ExperienceSwitchScreen as default } from '@/onboarding/screens';
