import type { TicketSummary } from 'domain/api/support';

type Texts = { label: string; hint: string };

const known: Record<TicketSummary['status'], Texts> = {
  open: {
    label: 'در انتظار پاسخ پشتیبانی',
    hint: 'پیامت رسیده است. جواب همین‌جا نشان داده می‌شود.',
  },
  answered: {
    label: 'پشتیبانی جواب داده',
    hint: 'اگر مشکل حل شد «مشکلم حل شد» را بزن، وگرنه جواب بده.',
  },
  closed: {
    label: 'بسته شده',
    hint: 'این درخواست بسته شده است. اگر دوباره پیام بدهی، باز می‌شود.',
  },
};

/** What she reads about where a conversation stands. */
export const ticketStatus = ({ status }: Pick<TicketSummary, 'status'>): Texts =>
  known[status] ?? known.closed;

/** Marked, or the sign would stand behind the digits. */
export const ticketNumber = (number: number) => `\u2066#${number}\u2069`;
