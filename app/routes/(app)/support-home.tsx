export { SupportHomeScreen as default } from '@/help/screens';
