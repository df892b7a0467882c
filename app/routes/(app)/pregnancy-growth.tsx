export { PregnancyGrowthScreen as default } from '@/modes/screens';
