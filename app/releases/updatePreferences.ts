import { fieldsOf, valueIn } from '@/core/loading/fromOutside';
import { report } from '@/core/loading/report';
import { getItem, setItem } from '@/platform/secureStore';

const KEY = 'quorel.app-updates.v1';
const COHORTS = 10_000;

/** What this install remembers about updates, whoever uses it. */
export type AppUpdatePreferences = {
  /** The share of all installs that this one belongs to, drawn once. */
  cohort: number;
  /** The release that was put off last, and until when. */
  dismissedId: string | null;
  dismissedUntil: number;
};

const isCohort = (value: unknown): value is number =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) < COHORTS;

export async function loadPreferences(): Promise<AppUpdatePreferences> {
  const stored = await getItem(KEY).catch(() => null);
  const { cohort, dismissedId, dismissedUntil } = fieldsOf(valueIn(stored));
  return {
    cohort: isCohort(cohort) ? cohort : Math.floor(Math.random() * COHORTS),
    dismissedId: typeof dismissedId === 'string' ? dismissedId : null,
    dismissedUntil: typeof dismissedUntil === 'number' ? dismissedUntil : 0,
  };
}

export const storePreferences = (preferences: AppUpdatePreferences): Promise<void> =>
  setItem(KEY, JSON.stringify(preferences)).catch(report);
