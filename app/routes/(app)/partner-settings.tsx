export { CompanionSettings as default } from '@/partner/screens';
