export { CalendarScreen as default } from '@/cycle/screens';
