export { PartnerHomeRoute as default } from '@/partner/screens';
