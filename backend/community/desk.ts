/*
 * Lists the comments that wait for a reader, or records one verdict, from the command line. Both
 * ways borrow the pool from `withDatabase` and leave the queries to the moderation module. The
 * arguments are checked first, so a mistyped command ends before a database is opened.
 */
import { z } from 'zod';
import { withDatabase } from '../db/open';
import type { Pool } from '../db/pool';
import { runCommand, StartError } from '../startError';
import { asQuote } from '../terminal';
import { judgeComment, listWaiting } from './moderation';

const verdicts = { approve: 'approved', reject: 'rejected' } as const;
/**
 * `Object.hasOwn` keeps inherited names such as "toString" from passing as a verdict, and a
 * missing argument becomes an empty text, which is no key either.
 */
const isVerdict = (text = ''): text is keyof typeof verdicts => Object.hasOwn(verdicts, text);

/**
 * Where comments are read before others see them. Without arguments it lists what waits; with a
 * comment's id it approves or rejects it.
 */
await runCommand(async () => {
  const [id, verdict] = process.argv.slice(2);
  if (id === undefined) return withDatabase(printWaiting);
  if (!z.uuid().safeParse(id).success || !isVerdict(verdict))
    throw new StartError('Name the id of the comment and "approve" or "reject".');
  await withDatabase(async (pool) => {
    // False means that no row has this id. Throwing here also keeps the message of success below
    // from being printed.
    if (!(await judgeComment(pool, id, verdicts[verdict])))
      throw new StartError(`There is no comment ${id}.`);
  });
  console.log(`The comment is ${verdicts[verdict]}.`);
});

/**
 * Has to stay a function declaration: the awaited command above runs before this line is reached,
 * and a `const` would not be set by then.
 */
async function printWaiting(pool: Pool) {
  const waiting = await listWaiting(pool);
  for (const { id, articleId, name, body } of waiting)
    console.log(`\n${id} ${articleId}\n${asQuote(`${name ?? '-'}\n${body}`)}`);
  console.log(`\n${waiting.length} waiting`);
}
