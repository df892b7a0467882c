export { InsightsScreen as default } from '@/library/screens';
