import type {
  CreateTicketRequest,
  ReplyRequest,
  SupportTicket,
  TicketList,
} from 'domain/api/support';
import type { ApiRequest } from '@/core/apiTransport';
import { userRequest } from '@/core/session';

const ask: ApiRequest = (path, method, body) =>
  userRequest(`/v1/me/support/tickets${path}`, method, body);

const one = (id: string) => `/${encodeURIComponent(id)}`;

/** Her conversations with the people who run the app. */
export const supportRepository = {
  tickets: () => ask<TicketList>(''),
  ticket: (id: string) => ask<SupportTicket>(one(id)),
  create: (ticket: CreateTicketRequest) => ask<SupportTicket>('', 'POST', ticket),
  reply: (id: string, body: string) => {
    const message: ReplyRequest = { body };
    return ask<SupportTicket>(`${one(id)}/messages`, 'POST', message);
  },
  close: (id: string) => ask<SupportTicket>(`${one(id)}/close`, 'POST', {}),
};
