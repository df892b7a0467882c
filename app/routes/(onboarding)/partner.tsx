export { CompanionOnboarding as default } from '@/partner/screens';
