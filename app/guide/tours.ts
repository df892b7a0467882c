/** What the tours say about the parts of a screen. */
export const todayTour = {
  ring: { title: 'روز را انتخاب کن', body: 'روی حلقه بزن یا نشانگر را بکش تا روز دیگری را ببینی.' },
  tabs: { title: 'بقیهٔ بخش‌ها اینجاست', body: 'آموزش، گزارش و پروفایل از همین نوار باز می‌شوند.' },
} as const;

export const calendarTour = {
  grid: { title: 'روی هر روز بزن', body: 'ثبت‌های همان روز پایین تقویم باز می‌شود.' },
  actions: {
    title: 'تاریخ‌های پریود',
    body: 'از این دکمه روزهای پریود را ثبت یا ویرایش می‌کنی. «امروز» تقویم را به روز جاری برمی‌گرداند.',
  },
} as const;

export const logPeriodTour = {
  days: {
    title: 'روزهای خون‌ریزی را بزن',
    body: 'روی هر روزی که خون‌ریزی داشتی بزن. یک بار دیگر بزنی، برداشته می‌شود.',
  },
  save: { title: 'آخرش ذخیره', body: 'تا این دکمه را نزنی چیزی ثبت نمی‌شود.' },
} as const;

/**
 * These ids join those of the tips in TipId and are kept in the same seenTips list on the phone,
 * so they must differ from the keys of tips. Renaming one makes a tour that was dismissed count as
 * new.
 */
export type TourId = 'today' | 'calendar' | 'log-period';
