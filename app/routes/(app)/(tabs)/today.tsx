export { TodayTab as default } from '@/shell/tabs/TodayTab';
