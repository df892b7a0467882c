import type {
  CreateTicketRequest,
  ReplyRequest,
  SupportTicket,
  TicketList,
} from 'domain/api/support';
import type { Method } from '@/core/apiTransport';
import { signedInRequest } from '@/core/session';

const request = signedInRequest('AUTH_REQUIRED');
const ask = <Reply>(path: string, method?: Method, body?: object) =>
  request<Reply>(`/v1/me/support/tickets${path}`, method, body);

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
  close: (id: string) => ask<SupportTicket>(`${one(id)}/close`, 'POST'),
};
