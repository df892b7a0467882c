export { PregnancyGrowthScreen } from './pregnancy/PregnancyGrowthScreen';
