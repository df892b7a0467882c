export { PmsScreen as default } from '@/cycle/screens';
