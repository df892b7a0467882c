import { failureCode } from '@/core/loading/failureCode';

const sentences: Record<string, string> = {
  AUTH_NOT_CONNECTED: 'برای اتصال همراه وارد حسابت شو.',
  PARTNER_INVITE_INVALID: 'کد دعوت معتبر نیست یا دیگر قابل استفاده نیست.',
  PARTNER_ALREADY_CONNECTED: 'یکی از حساب‌ها همراه متصل دارد. ابتدا اتصال قبلی را قطع کن.',
  REVISION_CONFLICT: 'دسترسی‌ها تغییر کرده‌اند. صفحه را دوباره باز کن و انتخاب‌ها را بررسی کن.',
  PARTNER_OWNER_ONLY: 'دسترسی‌ها را صاحب اطلاعات تعیین می‌کند.',
  HEALTH_DATA_DISABLED: 'ثبت حال و انرژی روی این سرور فعال نیست.',
  RATE_LIMITED: 'کمی صبر کن و دوباره تلاش کن.',
};

export const partnerError = (failure: unknown): string =>
  sentences[failureCode(failure)] ?? 'ارتباط انجام نشد. دوباره تلاش کن.';
