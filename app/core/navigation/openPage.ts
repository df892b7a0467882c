import { showDialog } from '@/platform/dialogs';
import { openLink } from '@/platform/openLink';

/** Opens a page outside the app, and says so when nothing can. */
export const openPage = (address: string) =>
  openLink(address).catch(() =>
    showDialog({ title: 'پیوند باز نشد', message: 'اتصال را بررسی کن و دوباره تلاش کن.' }),
  );
