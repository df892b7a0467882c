/** What the kinds of days are called, in the calendar, its legend and the ring. */
export const dayWords = {
  periodGap: 'بازهٔ پریود، ثبت‌نشده',
  estimatedPeriod: 'پریود تخمینی',
  ovulation: 'تخمک‌گذاری تخمینی',
  fertile: 'بازهٔ باروری تخمینی',
} as const;
