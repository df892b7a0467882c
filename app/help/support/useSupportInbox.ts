import type { TicketList } from 'domain/api/support';
import { useState } from 'react';
import { useFocusedResource } from '@/core/loading/useFocusedResource';
import { supportRepository } from './supportRepository';

/** What was known before does while there is no connection. */
function inboxLoader() {
  let last: TicketList | undefined;
  return async () => {
    try {
      last = await supportRepository.tickets();
    } catch (failure) {
      if (!last) throw failure;
    }
    return last;
  };
}

/** Her questions and how many answers are new. */
export function useSupportInbox() {
  const [load] = useState(inboxLoader);
  return useFocusedResource(load);
}

/** What is new or, without news, how much there is. */
export function inboxText(inbox: TicketList | undefined): string | undefined {
  if (inbox?.unread) return `${inbox.unread} پاسخ تازه`;
  return inbox?.tickets.length ? `${inbox.tickets.length} درخواست` : undefined;
}
