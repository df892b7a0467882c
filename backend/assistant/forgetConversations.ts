import { withDatabase } from '../db/open';
import { readSettings } from '../settings';
import { runCommand } from '../startError';
import { createCipher, keyFile } from './cipher';
import { findUnreadable } from './lostKey';

/** Deletes what was said to the assistant and cannot be read, since its key is lost. */
await runCommand(() =>
  withDatabase(async (pool) => {
    const settings = readSettings();
    const lost = await findUnreadable(pool, createCipher(settings));
    const threads = lost.filter(({ threadId }) => threadId !== null);
    const found = `${threads.length} conversations, and what the assistant remembers of ${lost.length - threads.length} people,`;
    if (lost.length === 0) return console.log('Everything can be read: nothing has to go.');
    // Whoever forgot to set the key of the back end here would delete what that can read.
    const key = settings.ASSISTANT_KEY
      ? 'this ASSISTANT_KEY'
      : `the key in ${keyFile(settings.DATA_DIR)}, and ASSISTANT_KEY is not set`;
    if (process.argv[2] !== 'delete')
      return console.log(
        `${found} cannot be read with ${key}. To delete them: npm run forget-conversations -w backend -- delete`,
      );
    await pool.query(
      `DELETE FROM assistant_threads WHERE (user_id, id) IN (
         SELECT * FROM unnest($1::uuid[], $2::text[])
       )`,
      [threads.map(({ userId }) => userId), threads.map(({ threadId }) => threadId)],
    );
    await pool.query(
      `UPDATE assistant_records SET memories = NULL, revision = revision + 1
       WHERE user_id = ANY ($1::uuid[])`,
      [lost.filter(({ threadId }) => threadId === null).map(({ userId }) => userId)],
    );
    console.log(`${found} are deleted. Start the back end again to open the assistant.`);
  }),
);
