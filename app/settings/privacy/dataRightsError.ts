import { failureCode } from '@/core/loading/failureCode';

const signInFirst = 'برای این کار باید وارد حسابت باشی.';

const sentences = new Map([
  ['RATE_LIMITED', 'چند بار پشت سر هم امتحان کردی. یک ساعت بعد دوباره امتحان کن.'],
  ['NETWORK_ERROR', 'به اینترنت وصل نیستی یا سرور جواب نداد. دوباره امتحان کن.'],
  ['AUTH_NOT_CONNECTED', signInFirst],
  ['UNAUTHENTICATED', signInFirst],
  ['FILE_WRITE_FAILED', 'فایل در پوشه‌ای که انتخاب کردی ذخیره نشد. پوشهٔ دیگری را امتحان کن.'],
]);

/** One sentence for whatever kept an export or a deletion from being done. */
export const dataRightsError = (failure: unknown): string =>
  sentences.get(failureCode(failure)) ?? 'انجام نشد. کمی بعد دوباره امتحان کن.';
