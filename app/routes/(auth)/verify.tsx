export { VerifyScreen as default } from '@/signin/screens';
