export { TodayScreen as default } from '@/today/screens';
