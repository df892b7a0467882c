import type { PartnerSharedView } from 'domain/api/partner';
import { formatDateKey, formatDateRange } from 'domain/jalali';

/**
 * The estimates in the words in which the companion reads them. Her own page takes them from here
 * too, so that it shows nothing else.
 */
export function periodEstimate(cycle: PartnerSharedView['cycle']): string | undefined {
  if (cycle?.periodStart) return `شروع پریود، تخمینی: ${formatDateKey(cycle.periodStart)}`;
  return cycle?.window && `شروع پریود، تخمینی: ${formatDateRange(cycle.window)}`;
}

export const ovulationEstimate = (fertility: PartnerSharedView['fertility']): string | undefined =>
  fertility?.ovulationDate && `تخمک‌گذاری، تخمینی: ${formatDateKey(fertility.ovulationDate)}`;
