export { LogPeriodScreen as default } from '@/cycle/screens';
