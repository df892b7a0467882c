import { withDatabase } from '../db/open';
import { runCommand, StartError } from '../startError';
import { deleteAccount } from './account';

/** Deletes the account of a phone number or of a Google address, asked for in a support ticket. */
await runCommand(async () => {
  const [identity, ticket] = process.argv.slice(2);
  if (!identity || (ticket && !/^\d{1,9}$/.test(ticket)))
    throw new StartError(
      'Name the phone number (+98…) or the Google address, and the number of the ticket that asks for it.',
    );
  await withDatabase(async (pool) => {
    if (!(await deleteAccount(pool, identity, ticket ? Number(ticket) : undefined)))
      throw new StartError(
        ticket
          ? `Ticket ${ticket} was not written by who signs in with ${identity}.`
          : `Nobody signs in with ${identity}.`,
      );
  });
  console.log(`The account of ${identity} is deleted.`);
});
