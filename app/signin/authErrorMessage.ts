/*
 * Turns a failure of the sign-in or phone-linking flow into a sentence that can be shown as it is.
 * The failure is reduced to a code, the code is looked up in a fixed table, and a general sentence
 * stands in for codes the table lacks.
 */
import { failureCode } from '@/core/loading/failureCode';

const noMessages = 'ارسال پیامک در حال حاضر در دسترس نیست. کمی بعد دوباره تلاش کن.';
const googleRefused = 'تأیید حساب گوگل انجام نشد. دوباره ورود با گوگل را بزن.';

/**
 * Several codes may share a sentence, as both refused Google tokens do. A code added here reaches
 * each caller without further changes.
 */
const sentences = new Map([
  ['OTP_UNAVAILABLE', noMessages],
  ['AUTH_NOT_CONNECTED', noMessages],
  ['GOOGLE_UNAVAILABLE', 'ورود با گوگل در حال حاضر در دسترس نیست. کمی بعد دوباره تلاش کن.'],
  ['OTP_INVALID_OR_EXPIRED', 'کد واردشده درست نیست یا اعتبارش تمام شده است. کد تازه بگیر.'],
  ['OTP_REQUEST_REQUIRED', 'برای دریافت کد تازه، به مرحلهٔ قبل برگرد.'],
  [
    'OTP_RESEND_TOO_SOON',
    'از درخواست قبلی کمتر از یک دقیقه گذشته است. کمی صبر کن و دوباره کد بگیر.',
  ],
  ['RATE_LIMITED', 'درخواست‌های زیادی ارسال شده است. کمی صبر کن و بعد دوباره تلاش کن.'],
  ['OTP_DELIVERY_FAILED', 'ارسال پیامک انجام نشد. کمی بعد دوباره کد بگیر.'],
  ['NETWORK_ERROR', 'ارتباط برقرار نشد. اینترنت را بررسی کن و دوباره تلاش کن.'],
  ['GOOGLE_SIGN_IN_FAILED', 'ورود با گوگل کامل نشد. دوباره تلاش کن.'],
  ['GOOGLE_PLAY_SERVICES', 'سرویس‌های گوگل پلی روی این گوشی نیست یا باید به‌روز شود.'],
  ['GOOGLE_TOKEN_INVALID', googleRefused],
  ['GOOGLE_TOKEN_ALREADY_USED', googleRefused],
]);

/** One short sentence for a failed code request, code check or Google sign-in. */
export function authErrorMessage(failure: unknown): string {
  const code = failureCode(failure);
  // The fallback speaks of signing in, and phone linking shows it too.
  return sentences.get(code) ?? 'ورود کامل نشد. دوباره تلاش کن.';
}
