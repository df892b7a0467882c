import type {
  CreateTicketRequest,
  ReplyRequest,
  SupportTicket,
  TicketList,
} from 'domain/api/support';
import { signedInRequest } from '@/core/backend/session';

const ask = signedInRequest('AUTH_REQUIRED', '/v1/me/support/tickets');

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
