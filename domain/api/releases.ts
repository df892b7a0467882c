import { z } from 'zod';
import { parseBuild, type ReleaseChannel, releaseChannels } from '../releaseChannels';

/** One install, as a release is judged for it. The address carries everything as text. */
export const appReleaseQuery = z.object({
  platform: z.string(),
  channel: z.enum(releaseChannels),
  /** Which of ten thousand equal shares of all installs this one belongs to. */
  cohort: z
    .string()
    .regex(/^\d{1,4}$/)
    .transform(Number),
  build: z.string().optional().transform(parseBuild),
});
export type AppReleaseQuery = z.infer<typeof appReleaseQuery>;

export type AppRelease = {
  id: string;
  channel: ReleaseChannel;
  version: string;
  build: number;
  /** Older builds must update; 0 lets every build stay. */
  minimumBuild: number;
  rolloutPercent: number;
  /** Until then the minimum build is only offered. */
  mandatoryAfter?: string | null;
  title: string;
  notes: string;
  /** The page that offers this release in its channel. */
  url: string;
};

export type UpdateStatus = 'current' | 'optional' | 'required' | 'unavailable';

export type AppReleaseSnapshot = {
  /** The moment of the decision. */
  checkedAt: string;
  status: UpdateStatus;
  release?: AppRelease | null;
};
