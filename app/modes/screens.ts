export { NotBuiltYet as PregnancyGrowthScreen } from '@/shell/NotBuiltYet';
