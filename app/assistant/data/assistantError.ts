import { failureCode } from '@/core/loading/failureCode';

const sentences = new Map([
  ['ASSISTANT_CONSENT_REQUIRED', 'پیش از گفت‌وگو، تنظیمات حریم خصوصی دستیار را بررسی کن.'],
  ['ASSISTANT_HISTORY_DISABLED', 'ذخیره تاریخچه خاموش است. گفت‌وگوی موقت را انتخاب کن.'],
  ['ASSISTANT_DATA_DISABLED', 'گفت‌وگو روی این سرور هنوز فعال نیست.'],
  [
    'ASSISTANT_THREAD_NOT_FOUND',
    'این گفت‌وگو پیدا نشد. ممکن است حذف شده یا زمان نگه‌داری آن گذشته باشد.',
  ],
  [
    'PROVIDERS_UNAVAILABLE',
    'سرویس‌های پاسخ‌گویی در دسترس نیستند. پیامت حفظ شده است؛ دوباره تلاش کن.',
  ],
  ['REVISION_CONFLICT', 'اطلاعات در جای دیگری تغییر کرده است. صفحه را تازه کن و دوباره بررسی کن.'],
  ['ASSISTANT_THREAD_LIMIT', 'ظرفیت تاریخچه پر شده است. یک گفت‌وگوی قدیمی را حذف کن.'],
  ['ASSISTANT_MESSAGE_LIMIT', 'این گفت‌وگو به ظرفیتش رسیده است. گفت‌وگوی تازه‌ای شروع کن.'],
  ['ASSISTANT_MEMORY_LIMIT', 'ظرفیت حافظه پر شده است. یک مورد قبلی را اصلاح یا حذف کن.'],
  ['INVALID_MESSAGE', 'متن پیام باید بین 1 و 2000 نویسه باشد.'],
  ['AUTH_NOT_CONNECTED', 'برای استفاده از دستیار کلوا وارد حسابت شو.'],
  ['RATE_LIMITED', 'درخواست‌ها زیاد شده‌اند. کمی صبر کن و دوباره تلاش کن.'],
]);

/** One sentence for whatever kept the assistant from answering or saving. */
export const assistantError = (failure: unknown): string =>
  sentences.get(failureCode(failure)) ?? 'دریافت یا ذخیره انجام نشد. دوباره تلاش کن.';
