export { PerimenopauseToday } from './perimenopause/PerimenopauseToday';
export { PregnancyGrowthScreen } from './pregnancy/PregnancyGrowthScreen';
export { PregnancyToday } from './pregnancy/PregnancyToday';
export { TtcToday } from './trying/TtcToday';
