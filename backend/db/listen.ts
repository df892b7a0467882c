import { setTimeout } from 'node:timers/promises';
import pg from 'pg';
import type { Pool } from './pool';

const RETRY_MS = 1000;

type Listener = {
  onMessage(message: string): void;
  /** From now on every message arrives; earlier ones may have been missed. */
  onConnect(): void;
};

/**
 * Receives what other processes send by NOTIFY, also after a connection was lost. Gives the way to
 * stop.
 */
export function listen(
  pool: Pool,
  channel: string,
  { onMessage, onConnect }: Listener,
): () => Promise<void> {
  const stopping = new AbortController();
  let client: pg.Client | undefined;

  async function stay() {
    client = new pg.Client(pool.options);
    client.on('error', () => {});
    client.on('notification', ({ payload = '' }) => onMessage(payload));
    try {
      await client.connect();
      const ended = new Promise((resolve) => client?.once('end', resolve));
      await client.query(`LISTEN ${pg.escapeIdentifier(channel)}`);
      onConnect();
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
