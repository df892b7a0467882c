import type { PartnerSharedView } from 'domain/api/partner';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey, formatDateRange } from 'domain/jalali';

/**
 * The estimates in the words in which the companion reads them. Her own page takes them from here
 * too, so that it shows nothing else.
 */
export function periodEstimate({
  periodStart,
  window,
}: NonNullable<PartnerSharedView['cycle']>): string {
  if (periodStart) return `شروع پریود، تخمینی: ${formatDateKey(periodStart)}`;
  return window
    ? `شروع پریود، تخمینی: ${formatDateRange(window)}`
    : 'تخمین شروع پریود در دسترس نیست';
}

export const ovulationEstimate = (fertility: PartnerSharedView['fertility']): string | undefined =>
  fertility?.ovulationDate && `تخمک‌گذاری، تخمینی: ${formatDateKey(fertility.ovulationDate)}`;

const isWithin = (day: DateKey, range: { start: DateKey; end: DateKey } | undefined) =>
  range !== undefined && range.start <= day && day <= range.end;

/** Which of the shared estimates fall on a day. */
export function sharedDay({ scopes, ...view }: PartnerSharedView, day: DateKey) {
  const cycle = scopes.includes('cycle') ? view.cycle : undefined;
  const fertility = scopes.includes('fertility') ? view.fertility : undefined;
  return {
    period: cycle?.window ? isWithin(day, cycle.window) : cycle?.periodStart === day,
    fertile: isWithin(day, fertility?.window),
    ovulation: fertility?.ovulationDate === day,
  };
}
