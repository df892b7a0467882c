/*
 * Moves the accounts of a DATA_DIR to the database of DATABASE_URL. It opens the source, then the
 * target, refuses a target with users, copies all tables and marks DATA_DIR as moved. Both
 * databases are closed even when a step fails.
 */
import { existsSync, realpathSync } from 'node:fs';
import { keyFile } from '../assistant/cipher';
import { readSettings, type Settings } from '../settings';
import { runCommand, StartError } from '../startError';
import { copyTables } from './copyTables';
import { embeddedFolder, hasUsers, markMoved, openDatabase } from './open';
import type { Pool } from './pool';

/** Copies what lies in DATA_DIR into the database of DATABASE_URL, which takes its place. */
await runCommand(async () => {
  const settings = readSettings();
  const { DATA_DIR, DATABASE_URL, ASSISTANT_KEY } = settings;
  if (!DATABASE_URL)
    throw new StartError('Set DATABASE_URL to the database that is to take over the data.');
  const source = await openDatabase({ DATA_DIR }, { mustExist: true });
  // A failed copy still closes the source, then rejects, so the message below appears only after
  // success.
  await copyInto(settings, source.pool).finally(source.close);
  const file = keyFile(DATA_DIR);
  console.log(
    `Everything has arrived. From now on, start each back end with this DATABASE_URL${
      ASSISTANT_KEY
        ? ' and this ASSISTANT_KEY'
        : existsSync(file)
          ? ` and with ASSISTANT_KEY set to the text in ${file}`
          : ''
    }, and type commands with the same settings. Once all is well, delete ${realpathSync(embeddedFolder(DATA_DIR))}: what people delete from now on lives on there.`,
  );
});

async function copyInto(settings: Settings, source: Pool): Promise<void> {
  const target = await openDatabase(settings, { mayBeEmpty: true });
  try {
    if (await hasUsers(target.pool))
      throw new StartError(
        'The database of DATABASE_URL has accounts already: nothing was copied.',
      );
    console.log(`Copying the data in ${settings.DATA_DIR} …`);
    const copied = await copyTables(source, target.pool);
    for (const [table, count] of copied) if (count > 0) console.log(`${count} × ${table}`);
    // Marked only once copyTables has committed, since a marked DATA_DIR no longer opens by
    // itself. With 0 users copied it stays unmarked.
    if (copied.get('users')) markMoved(settings.DATA_DIR);
  } finally {
    await target.close();
  }
}
