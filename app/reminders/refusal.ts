import { canRing } from '@/platform/localNotifications';

export const phoneOnlyMessage =
  'یادآورها در برنامهٔ اندروید کلوا کار می‌کنند؛ مرورگر نمی‌تواند سر ساعت خبرت کند.';

/** Why a reminder can't be switched on. */
export const refusalMessage = canRing
  ? 'برای روشن کردن یادآور، اجازه اعلان لازم است.'
  : phoneOnlyMessage;
