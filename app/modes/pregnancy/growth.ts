import { type Trimester, trimesterOfWeek } from 'domain/pregnancyCare';
import { firstWeeksAlt, type PregnancyStage, pregnancyStages } from './stages';

export const pregnancyReferenceWeeks = pregnancyStages.map(({ from }) => from);

const FIRST_PICTURE = 4;

export type PregnancyGrowthInfo = {
  /** Whose words are shown. */
  content: PregnancyStage;
  /** Whose picture is shown. */
  artwork: PregnancyStage;
  /** The picture's place among the stages. */
  stage: number;
  trimester: Trimester;
  alt: string;
};

/** What is known of a week; anything that is no week counts as the very first. */
export function pregnancyGrowth(week: number): PregnancyGrowthInfo {
  const known = Number.isFinite(week) ? Math.max(0, Math.floor(week)) : 0;
  const stageAt = (time: number) => pregnancyStages.findLastIndex(({ from }) => from <= time);
  const stage = stageAt(Math.max(FIRST_PICTURE, known));
  const artwork = pregnancyStages[stage] as PregnancyStage;
  return {
    content: pregnancyStages[Math.max(0, stageAt(known))] as PregnancyStage,
    artwork,
    stage,
    trimester: trimesterOfWeek(known),
    alt: known < FIRST_PICTURE ? firstWeeksAlt : artwork.alt,
  };
}
