export { CalendarFiltersScreen as default } from '@/cycle/screens';
