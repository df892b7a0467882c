/** What she uses the app for; always one at a time. The order is the one in which they are offered. */
export const experienceOrder = ['cycle', 'ttc', 'pregnancy', 'perimenopause'] as const;

export type ExperienceMode = (typeof experienceOrder)[number];

export function isExperienceMode(value: unknown): value is ExperienceMode {
  return experienceOrder.some((mode) => mode === value);
}
