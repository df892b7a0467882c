import { type ExperienceMode, experienceOrder } from 'domain/experience';
import { features } from '@/core/features';

/** The modes that she can choose from in this build. */
export const offeredExperiences = experienceOrder.filter(
  (mode) => mode !== 'perimenopause' || features.perimenopause,
);

/** The mode to show for one that an account or the phone names. */
export function activeExperience(mode: ExperienceMode): ExperienceMode {
  return offeredExperiences.includes(mode) ? mode : 'cycle';
}
