export { FaqScreen as default } from '@/help/screens';
