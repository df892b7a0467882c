/*
 * Turns whatever a failed comment submission threw into one Persian sentence for the writer, found
 * by its failure code.
 */
import { commentBodyLimits } from 'domain/community';
import { toUiCount } from 'domain/digits';
import { failureCode } from '@/core/loading/failureCode';

const { min, max } = commentBodyLimits;
const length = `نظر باید بین ${min} و ${toUiCount(max)} نویسه باشد.`;

const sentences: Record<string, string> = {
  AUTH_REQUIRED: 'برای نوشتن نظر وارد حسابت شو.',
  RATE_LIMITED: 'در یک ساعت گذشته نظر زیادی فرستاده‌ای. کمی بعد دوباره بفرست.',
  COMMENT_NOT_FOUND: 'نظری که می‌خواستی به آن پاسخ بدهی دیگر نمایش داده نمی‌شود.',
  COMMENT_LENGTH: length,
  VALIDATION_ERROR: length,
};

/**
 * A code without an entry in the table gets the general sentence about checking the connection.
 */
export const sendError = (failure: unknown): string =>
  sentences[failureCode(failure)] ?? 'نظرت فرستاده نشد. اتصال را بررسی کن و دوباره بفرست.';
