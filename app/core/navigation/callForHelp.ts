import { showDialog } from '@/platform/dialogs';
import { openLink } from '@/platform/openLink';

/** Tells who can't call from here, such as on a tablet, that nobody is being called. */
export const call = (number: string) => {
  openLink(`tel:${number}`).catch(() =>
    showDialog({
      title: 'از این دستگاه نمی‌شود زنگ زد',
      message: `با یک گوشی دیگر به ${number} زنگ بزن.`,
    }),
  );
};

/** Calls an ambulance. */
export const callForHelp = () => call('115');
