import type { AssistantThreadSummary } from 'domain/api/assistant';

type HistoryFilter = {
  id: string;
  label: string;
  admits: (thread: AssistantThreadSummary) => boolean;
  /** Said when it lets nothing through. */
  empty: string;
};

const noneYet = 'هنوز گفت‌وگویی در تاریخچه نیست.';

export const historyFilters: [HistoryFilter, ...HistoryFilter[]] = [
  { id: 'active', label: 'همه', admits: ({ archived }) => !archived, empty: noneYet },
  {
    id: 'completed',
    label: 'تمام‌شده',
    admits: ({ archived, journey }) => !archived && journey?.status === 'completed',
    empty: noneYet,
  },
  {
    id: 'followup',
    label: 'پیگیری‌ها',
    admits: ({ archived, followUpAt }) => !archived && followUpAt !== null,
    empty: 'برای گفت‌وگویی زمان پیگیری انتخاب نکرده‌ای.',
  },
  {
    id: 'archived',
    label: 'بایگانی',
    admits: ({ archived }) => archived,
    empty: 'گفت‌وگوی بایگانی‌شده نداری.',
  },
];
