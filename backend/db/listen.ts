import { setTimeout } from 'node:timers/promises';
import pg from 'pg';
import type { Pool } from './pool';

const RETRY_MS = 1000;

type Ears = {
  hear(message: string): void;
  /** From now on everything is heard; what was said before may have been missed. */
  begin(): void;
};

/** Hears what other processes tell through the database, also after a connection was lost. Gives the way to stop. */
export function listen(pool: Pool, channel: string, { hear, begin }: Ears): () => Promise<void> {
  const stopping = new AbortController();
  let client: pg.Client | undefined;

  async function stay() {
    client = new pg.Client(pool.options);
    client.on('error', () => {});
    client.on('notification', ({ payload = '' }) => hear(payload));
    try {
      await client.connect();
      const ended = new Promise((resolve) => client?.once('end', resolve));
      await client.query(`LISTEN ${pg.escapeIdentifier(channel)}`);
      begin();
      await ended;
    } catch {
      await client.end().catch(() => {});
    }
  }
  const listening = (async () => {
    while (!stopping.signal.aborted) {
      await stay();
      await setTimeout(RETRY_MS, undefined, stopping).catch(() => {});
    }
  })();

  return async () => {
    stopping.abort();
    await client?.end().catch(() => {});
    await listening;
  };
}
