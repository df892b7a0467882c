export { PartnerLibrary as default } from '@/partner/screens';
