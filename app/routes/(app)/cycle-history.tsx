export { CycleHistoryScreen as default } from '@/cycle/screens';
