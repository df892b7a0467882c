import { execFile } from 'node:child_process';
import { chownSync, existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { promisify } from 'node:util';
import type { Owner } from './owner';
import { settle } from './places';

export async function initialise(
  programs: string,
  folder: string,
  owner: Owner,
  settings: Record<string, string>,
): Promise<void> {
  // Only a finished cluster gets the real name, so a start that is cut off leaves nothing half done.
  const unfinished = `${folder}-${process.pid}`;
  mkdirSync(dirname(folder), { recursive: true });
  removeUnfinished(folder);
  mkdirSync(unfinished, { mode: 0o700 });
  if (owner.uid !== undefined && owner.gid !== undefined)
    chownSync(unfinished, owner.uid, owner.gid);
  const all = {
    // Reached through a socket in its own folder alone, which nobody else can open.
    listen_addresses: '',
    unix_socket_directories: '.',
    // Error details would hold what people entered.
    log_error_verbosity: 'terse',
    log_min_error_statement: 'panic',
    ...settings,
  };
  const flags = Object.entries(all).flatMap(([name, value]) => ['-c', `${name}=${value}`]);
  await promisify(execFile)(
    join(programs, 'initdb'),
    [
      '-D',
      unfinished,
      '--username=kelva',
      '--auth=trust',
      '--encoding=UTF8',
      '--no-locale',
      ...flags,
    ],
    { ...owner, cwd: '/' },
  );
  settle(unfinished, folder);
}

/**
 * What starts left behind that were killed, maybe one with the same number as this process. A database
 * that has ever run is none of them: somebody has put it aside, as `database-20261224`.
 */
function removeUnfinished(folder: string): void {
  for (const name of readdirSync(dirname(folder))) {
    const [beginning, id] = name.split(/-(?=\d+$)/);
    if (beginning !== basename(folder) || !id || isOtherRunning(Number(id))) continue;
    const left = join(dirname(folder), name);
    if (!existsSync(join(left, 'postmaster.opts'))) rmSync(left, { recursive: true, force: true });
  }
}

function isOtherRunning(id: number): boolean {
  try {
    return id !== process.pid && process.kill(id, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
