/*
 * Reports a failed save and explains it in a dialog. A revision conflict offers a choice, while
 * any other failure is only told and gives false.
 */
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import { showDialog } from '@/platform/dialogs';

/**
 * Keyed by failure code; a code without an entry gets the general message about the connection.
 */
const details: Record<string, string> = {
  INVALID_PREGNANCY_DATING:
    'زمان بارداری را بررسی کن. تاریخ و هفته باید با اطلاعاتی که داری هماهنگ باشند.',
  INVALID_PREGNANCY_EXIT: 'تاریخ پایان بارداری را بررسی کن. برای اصلاح آن، به مرحلهٔ قبل برگرد.',
};

/** Tells why nothing was saved; true when she wants the newer data of another phone. */
export async function tellSaveFailure(failure: unknown): Promise<boolean> {
  report(failure);
  const code = failureCode(failure);
  if (code !== 'REVISION_CONFLICT') {
    await showDialog({
      title: 'ذخیره انجام نشد',
      message: details[code] ?? 'پاسخ‌ها در این صفحه هستند. ارتباط را بررسی کن و دوباره تلاش کن.',
    });
    return false;
  }
  const answer = await showDialog({
    title: 'اطلاعات حساب تغییر کرده',
    message:
      'ممکن است اطلاعات روی دستگاه دیگری ویرایش شده باشد. برای جلوگیری از بازنویسی آن، اطلاعات تازه را دریافت کن و دوباره مرور کن.',
    buttons: [
      { label: 'دریافت اطلاعات تازه', value: 'reload' },
      { label: 'بازگشت', value: 'back', style: 'cancel' },
    ],
  });
  // Only the reload button gives true. Nothing is fetched here, so the caller has to act on the
  // result.
  return answer === 'reload';
}
