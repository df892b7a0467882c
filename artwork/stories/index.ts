import * as scenes from './scenes';

/** By the name of the file. */
export const stories: Record<string, () => string> = {
  'one-minute-today': scenes.oneMinuteToday,
  'long-exhale': scenes.longExhale,
  'first-days-warmth': scenes.firstDaysWarmth,
  'two-week-wait': scenes.twoWeekWait,
  'left-side-rest': scenes.leftSideRest,
  'cool-night': scenes.coolNight,
};
