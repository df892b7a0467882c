import { normalizeIranPhone } from 'domain/phone';
import { withDatabase } from '../db/open';
import { runCommand, StartError } from '../startError';
import { deleteAccount } from './account';

const WITHOUT_TICKET = 'without-ticket';

/** Deletes the account of a phone number or of a Google address, asked for in a support ticket. */
await runCommand(async () => {
  // A number may be written with spaces.
  const given = process.argv.slice(2);
  const ticket = given.pop() ?? '';
  const typed = given.join(' ').trim();
  // The digits of an address may be the number of somebody else.
  const identity = (!typed.includes('@') && normalizeIranPhone(typed)) || typed;
  const isAsked = /^\d{1,9}$/.test(ticket);
  if (!identity || !(isAsked || ticket === WITHOUT_TICKET))
    throw new StartError(
      `Name the phone number or the Google address, and then the number of the ticket that asks for it, or "${WITHOUT_TICKET}".`,
    );
  await withDatabase(async (pool) => {
    if (!(await deleteAccount(pool, identity, isAsked ? Number(ticket) : undefined)))
      throw new StartError(
        isAsked
          ? `Nobody who signs in with ${identity} has written ticket ${ticket}. Was the account deleted already?`
          : `Nobody signs in with ${identity}.`,
      );
  });
  console.log(`The account of ${identity} is deleted.`);
});
