export { PartnerScreenRoute as default } from '@/partner/screens';
