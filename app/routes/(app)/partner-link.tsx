export { PartnerLinkScreenRoute as default } from '@/partner/screens';
