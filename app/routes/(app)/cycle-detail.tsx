export { CycleDetailScreen as default } from '@/cycle/screens';
