import { withDatabase } from '../db/open';
import { runCommand, StartError } from '../startError';

/** Deletes the account of a phone number, or of a Google address, with all that it holds. */
await runCommand(async () => {
  const [identity] = process.argv.slice(2);
  if (!identity) throw new StartError('Name the phone number (+98…) or the Google address.');
  await withDatabase(async (pool) => {
    const { rowCount } = await pool.query(
      'DELETE FROM users WHERE phone = $1 OR google_address = $1',
      [identity],
    );
    if (rowCount === 0) throw new StartError(`Nobody signs in with ${identity}.`);
  });
  console.log(`The account of ${identity} is deleted.`);
});
