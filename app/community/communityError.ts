/*
 * Turns a failure from loading or saving the profile into a Persian sentence by its code, with a
 * general one for codes not listed.
 */
import { failureCode } from '@/core/loading/failureCode';

const invalidName = 'نام نمایشی را بین 1 تا 40 حرف بنویس.';

const sentences: Record<string, string> = {
  AUTH_NOT_CONNECTED: 'برای ساختن پروفایل وارد حسابت شو.',
  COMMUNITY_NAME_INVALID: invalidName,
  VALIDATION_ERROR: invalidName,
  RATE_LIMITED: 'کمی صبر کن و دوباره تلاش کن.',
};

export const communityError = (failure: unknown): string =>
  sentences[failureCode(failure)] ?? 'پروفایل ذخیره نشد. اینترنت را بررسی کن و دوباره تلاش کن.';
