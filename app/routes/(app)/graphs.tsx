export { GraphsScreen as default } from '@/reports/screens';
