import { failureCode } from '@/core/loading/failureCode';

const signIn = 'برای پیام به پشتیبانی وارد حسابت شو.';
const length = 'متن پیام کوتاه یا بلند است. دست‌کم 10 نویسه بنویس.';

const sentences: Record<string, string> = {
  AUTH_REQUIRED: signIn,
  UNAUTHENTICATED: signIn,
  RATE_LIMITED: 'در یک ساعت گذشته پیام زیادی فرستاده‌ای. کمی بعد دوباره بفرست.',
  SUPPORT_OPEN_LIMIT: '5 درخواست باز داری. منتظر جواب بمان یا درخواستی را که حل شده ببند.',
  SUPPORT_MESSAGE_LIMIT: 'این گفت‌وگو طولانی شده است. درخواست تازه‌ای بفرست.',
  SUPPORT_LENGTH: length,
  VALIDATION_ERROR: length,
  TICKET_NOT_FOUND: 'این درخواست پیدا نشد.',
};

/** Why a message was not sent. */
export const supportError = (failure: unknown): string =>
  sentences[failureCode(failure)] ?? 'پیام فرستاده نشد. اتصال اینترنت را بررسی کن و دوباره بفرست.';
