import { openLink } from '@/platform/openLink';

/** Calls an ambulance. A device that can't call shows that by itself. */
export const callForHelp = () => {
  openLink('tel:115').catch(() => {});
};
