import { openLink } from '@/platform/openLink';

/** A device that can't call shows that by itself. */
export const call = (number: string) => {
  openLink(`tel:${number}`).catch(() => {});
};

/** Calls an ambulance. */
export const callForHelp = () => call('115');
