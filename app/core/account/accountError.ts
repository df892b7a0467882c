/*
 * Turns a failure into a sentence that can be shown to the user. failureCode reduces it to a code,
 * which is looked up in a fixed table; a code without an entry gets a general sentence about
 * connection and saving. The account store puts the result in its error field.
 */
import { failureCode } from '../loading/failureCode';

/**
 * Shared by three codes, so that they read the same to her.
 */
const googleFailed = 'افزودن حساب گوگل انجام نشد. دوباره تلاش کن.';
/**
 * The keys must match the thrown codes letter for letter. A misspelt one raises no error and just
 * yields the general sentence.
 */
const sentences = new Map([
  [
    'REVISION_CONFLICT',
    'اطلاعات حساب تغییر کرده است. ابتدا دوباره دریافت کن، سپس تغییرت را ثبت کن.',
  ],
  [
    'APP_UPDATE_REQUIRED',
    'برای ادامه، کلوا را از بخش به‌روزرسانی در پروفایل به‌روز کن. انتخاب‌هایت در این صفحه باقی می‌مانند.',
  ],
  ['HEALTH_DATA_DISABLED', 'ذخیرهٔ پاسخ‌های سلامت روی این سرور فعال نیست.'],
  ['ONBOARDING_UNAVAILABLE', 'پاسخ‌های حساب دریافت نشده‌اند. دوباره تلاش کن.'],
  ['UNAUTHENTICATED', 'نشست ورود پایان یافته است. دوباره وارد حساب شو.'],
  ['IDENTITY_ALREADY_LINKED', 'این روش ورود قبلاً به حسابت اضافه شده و تغییر نمی‌کند.'],
  ['PHONE_ALREADY_IN_USE', 'این شماره روی حساب دیگری ثبت شده است.'],
  ['GOOGLE_ACCOUNT_ALREADY_IN_USE', 'این حساب گوگل روی حساب دیگری ثبت شده است.'],
  ['OTP_INVALID_OR_EXPIRED', 'کد درست نیست یا اعتبارش تمام شده است.'],
  ['INVALID_PHONE', 'شماره موبایل معتبر نیست.'],
  ['RATE_LIMITED', 'درخواست‌های زیادی ارسال شده است. کمی صبر کن و بعد دوباره تلاش کن.'],
  ['OTP_UNAVAILABLE', 'ارسال پیامک هنوز فعال نشده است.'],
  ['GOOGLE_UNAVAILABLE', 'ورود با گوگل هنوز فعال نشده است.'],
  ['GOOGLE_SIGN_IN_FAILED', googleFailed],
  ['GOOGLE_TOKEN_MISSING', googleFailed],
  ['GOOGLE_TOKEN_ALREADY_USED', googleFailed],
]);

/** One sentence for whatever kept the account from being read or changed. */
export const accountError = (failure: unknown): string =>
  sentences.get(failureCode(failure)) ??
  'ارتباط یا ذخیره انجام نشد. انتخاب‌هایت را بررسی کن و دوباره تلاش کن.';
