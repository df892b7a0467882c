import { existsSync } from 'node:fs';
import { keyFile } from '../assistant/cipher';
import { readSettings } from '../settings';
import { runCommand, StartError } from '../startError';
import { copyTables } from './copyTables';
import { hasUsers, holdsData, openDatabase } from './open';

/** Copies what lies in DATA_DIR into the database of DATABASE_URL, which takes its place. */
await runCommand(async () => {
  const settings = readSettings();
  const { DATA_DIR, DATABASE_URL, ASSISTANT_KEY } = settings;
  if (!DATABASE_URL)
    throw new StartError('Set DATABASE_URL to the database that is to take over the data.');
  if (!holdsData(DATA_DIR)) throw new StartError(`There are no data in DATA_DIR (${DATA_DIR}).`);
  const target = await openDatabase(settings, { mayBeEmpty: true });
  try {
    if (await hasUsers(target.pool))
      throw new StartError(
        'The database of DATABASE_URL has accounts already: nothing was copied.',
      );
    const source = await openDatabase({ DATA_DIR });
    console.log(`Copying the data in ${DATA_DIR} …`);
    const copied = await copyTables(source.pool, target.pool).finally(source.close);
    for (const [table, count] of copied) if (count > 0) console.log(`${count} × ${table}`);
  } finally {
    await target.close();
  }
  const file = keyFile(DATA_DIR);
  console.log(
    `Everything has arrived. From now on, start each back end with this DATABASE_URL${
      ASSISTANT_KEY
        ? ' and this ASSISTANT_KEY'
        : existsSync(file)
          ? ` and with ASSISTANT_KEY set to the text in ${file}`
          : ''
    }.`,
  );
});
