export { ReadingHistoryScreen as default } from '@/library/screens';
