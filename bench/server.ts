/*
 * Compares how many requests a second the real routes answer with how many the same server manages
 * for a single row. A child process fills the accounts and sends them with its address. Request
 * makers are built once and kept for all rounds, since those that save count their revisions
 * inside. Each route is then timed at half its median rate.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { type Figure, median } from './figures';
import type { Account } from './server/accounts';
import { readCycle, readRow, saveDay, savePeriod, writeRow } from './server/accounts';
import { requestsPerSecond, slowestOfHundred } from './server/load';

const ROUNDS = 7;
const ROUND_SECONDS = 0.7;
const LEAST = 0.5;
const LONGEST_MS = 100;

type Ready = { address: string; young: Account[]; old: Account[] };

export async function measureServer(): Promise<Figure[]> {
  console.log('Filling 400 accounts with records (about a minute) …');
  const backend = fork(new URL('server/backend.ts', import.meta.url));
  // A child that ends early sends no message, so waiting for the message alone would never finish.
  const [ready] = await Promise.race([once(backend, 'message'), once(backend, 'exit')]);
  if (backend.exitCode !== null) throw new Error('The measured back end ended: see above.');
  const { address, young, old } = ready as Ready;

  // These two are shared: the measured routes hold them as their row, and the rounds below fill
  // their rates.
  const rowRead = { requests: old.map(readRow), rates: [] as number[] };
  const rowWrite = { requests: old.map(writeRow), rates: [] as number[] };
  const measured = [
    { what: 'cycle snapshot, five years', make: readCycle, accounts: old, row: rowRead },
    { what: 'cycle snapshot, one year', make: readCycle, accounts: young, row: rowRead },
    { what: 'saving a day, five years', make: saveDay, accounts: old, row: rowWrite },
    { what: 'saving a day, one year', make: saveDay, accounts: young, row: rowWrite },
    { what: 'saving all periods, five years', make: savePeriod, accounts: old, row: rowWrite },
    { what: 'saving all periods, one year', make: savePeriod, accounts: young, row: rowWrite },
  ].map(({ make, accounts, ...one }) => ({
    ...one,
    // The journal of periods travels whole, so that its cost follows its length.
    hasFloor: make !== savePeriod,
    requests: accounts.map(make),
    rates: [] as number[],
  }));
  // In turns, so that whatever else the machine does slows all of them.
  for (let round = 0; round < ROUNDS; round += 1)
    for (const { requests, rates } of [rowRead, rowWrite, ...measured])
      rates.push(await requestsPerSecond(address, requests, ROUND_SECONDS));

  const figures: Figure[] = [];
  for (const { what, requests, rates, row, hasFloor } of measured) {
    const rate = median(rates);
    // 600 requests a second against 1000 for the row make 0.60, which meets the floor of 0.5.
    const share = rate / median(row.rates);
    figures.push({
      what,
      found: `${rate.toFixed(0)}, ${share.toFixed(2)} × ${median(row.rates).toFixed(0)}`,
      ...(hasFloor && { floor: `at least ${LEAST} ×`, isMet: share >= LEAST }),
    });
    // At a median of 600 this sends 300 a second for two seconds. The same request makers go on,
    // so the revisions still follow each other.
    const slowest = await slowestOfHundred(address, requests, rate / 2, 2);
    figures.push({
      what: '  99 of 100 answered at half load',
      found: `within ${slowest.toFixed(0)} ms`,
      floor: `within ${LONGEST_MS} ms`,
      isMet: slowest <= LONGEST_MS,
    });
  }
  // The child takes the disconnect as its sign to close the server and the database; the figures
  // are returned once it has exited.
  backend.disconnect();
  await once(backend, 'exit');
  return figures;
}
