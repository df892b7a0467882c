/*
 * Gives the shared Sheet the calendar's tone and a Persian label for closing.
 */
import type { ReactNode } from 'react';
import { Sheet } from '@/core/widgets/sheets/Sheet';

type Props = { title: string; onClose: () => void; children: ReactNode };

export const CalendarSheet = (props: Props) => (
  <Sheet tone="calendar" closeLabel="بستن پنجره" {...props} />
);
