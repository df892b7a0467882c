import { showDialog } from '@/platform/dialogs';

const form = {
  title: 'تغییرها ذخیره نشده‌اند',
  message: 'از فرم خارج شوی؟',
  stay: 'ادامه ویرایش',
};

/** Asks before unsaved changes are dropped; whether she wants to go. */
export async function confirmLeaving({ title, message, stay } = form): Promise<boolean> {
  const answer = await showDialog({
    title,
    message,
    buttons: [
      { label: stay, value: 'stay', style: 'cancel' },
      { label: 'خروج بدون ذخیره', value: 'leave', style: 'destructive' },
    ],
  });
  return answer === 'leave';
}
