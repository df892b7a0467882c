export { AccountScreen as default } from '@/signin/screens';
