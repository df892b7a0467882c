import {
  createTicketRequest,
  replyRequest,
  type TicketList,
  ticketParams,
} from 'domain/api/support';
import type { Resource } from '../http/resource';
import { closeTicket, createTicket, listTickets, markRead, readTicket, reply } from './store';

/** Her conversations with the people who run the app. */
export const supportRoutes: Resource = async (server, { pool, clock }) => {
  server.get('/v1/me/support/tickets', async ({ userId }): Promise<TicketList> => {
    const tickets = await listTickets(pool, userId);
    return { tickets, unread: tickets.reduce((sum, { unread }) => sum + unread, 0) };
  });

  server.get(
    '/v1/me/support/tickets/:id',
    { schema: { params: ticketParams } },
    async ({ userId, params: { id } }) => {
      // An answer that comes while this runs stays new.
      const now = clock.now();
      const ticket = await readTicket(pool, userId, id);
      await markRead(pool, id, now);
      return ticket;
    },
  );

  server.post(
    '/v1/me/support/tickets',
    { schema: { body: createTicketRequest } },
    async ({ userId, body }) => createTicket(pool, userId, body, clock.now()),
  );

  server.post(
    '/v1/me/support/tickets/:id/messages',
    { schema: { params: ticketParams, body: replyRequest } },
    async ({ userId, params: { id }, body: { body } }) =>
      reply(pool, userId, id, body, clock.now()),
  );

  server.post(
    '/v1/me/support/tickets/:id/close',
    { schema: { params: ticketParams } },
    async ({ userId, params: { id } }) => closeTicket(pool, userId, id, clock.now()),
  );
};
