export { SupportScreen as default } from '@/help/screens';
