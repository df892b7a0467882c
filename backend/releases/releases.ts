import { randomUUID } from 'node:crypto';
import type { AppRelease } from 'domain/api/releases';
import type { ReleaseChannel } from 'domain/releaseChannels';
import type { Clock } from '../clock';
import type { Queryable } from '../db/pool';

/** Every launch and every write asks for the releases, and they hardly ever change. */
const REREAD_AFTER = 30_000;

export type Releases = ReturnType<typeof createReleases>;

export function createReleases(db: Queryable, clock: Clock) {
  let held: { at: number; byChannel: Promise<Map<ReleaseChannel, AppRelease>> } | undefined;

  async function read() {
    const { rows } = await db.query<{ release: AppRelease }>('SELECT release FROM releases');
    return new Map(rows.map(({ release }) => [release.channel, release]));
  }

  return async function latestRelease(channel: ReleaseChannel): Promise<AppRelease | null> {
    const now = clock.now().getTime();
    if (!held || now - held.at >= REREAD_AFTER) {
      const reading = { at: now, byChannel: read() };
      held = reading;
      reading.byChannel.catch(() => {
        if (held === reading) held = undefined;
      });
    }
    return (await held.byChannel).get(channel) ?? null;
  };
}

/** Takes the place of the channel's earlier release. */
export async function publishRelease(db: Queryable, release: Omit<AppRelease, 'id'>) {
  await db.query(
    `INSERT INTO releases (channel, release) VALUES ($1, $2)
     ON CONFLICT (channel) DO UPDATE SET release = excluded.release`,
    [release.channel, { id: randomUUID(), ...release }],
  );
}
