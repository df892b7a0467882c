import { execFileSync, spawnSync } from 'node:child_process';
import { chmodSync, statSync } from 'node:fs';
import { StartError } from '../../startError';

/** PostgreSQL refuses to run as root and gets a user of its own there. */
export type Owner = { uid?: number; gid?: number };

/** Under root: whoever runs the back end as a user of its own has given the data to that user. */
export function ownerOf(folder: string): Owner {
  if (process.getuid?.() !== 0) return {};
  const found = statSync(folder, { throwIfNoEntry: false });
  return found?.uid ? { uid: found.uid, gid: found.gid } : postgresUser();
}

function postgresUser(): Owner {
  const id = (flag: string) =>
    Number(execFileSync('id', [flag, 'postgres'], { stdio: ['ignore', 'pipe', 'ignore'] }));
  try {
    return { uid: id('-u'), gid: id('-g') };
  } catch {
    try {
      execFileSync('useradd', ['--system', '--user-group', 'postgres'], { stdio: 'ignore' });
      return { uid: id('-u'), gid: id('-g') };
    } catch {
      throw new StartError(
        'PostgreSQL does not run as root, and no user "postgres" could be made: start as another user, or set DATABASE_URL.',
      );
    }
  }
}

/** Whether the owner gets through all the folders above. */
export const reaches = (owner: Owner, path: string) =>
  owner.uid === undefined || spawnSync('test', ['-x', path], { ...owner, cwd: '/' }).status === 0;

/**
 * Who may not look into the folder cannot know whether a server runs there, which would lose its files
 * if they were handed over. As root none runs.
 */
export function checkAccess(folder: string, { uid = process.getuid?.() }: Owner): void {
  const found = statSync(folder, { throwIfNoEntry: false });
  if (!found || uid === undefined) return;
  if (found.uid === 0 && uid !== 0)
    throw new StartError(
      `The data in ${folder} belong to root, as whom PostgreSQL does not run: hand them over with "chown -R ${nameOf(uid)} ${folder}".`,
    );
  if (found.uid !== uid)
    throw new StartError(
      `The data in ${folder} belong to the user ${nameOf(found.uid)}: run this as that user, or as root.`,
    );
  // PostgreSQL starts on nothing else.
  chmodSync(folder, 0o700);
}

function nameOf(uid: number): string {
  try {
    return execFileSync('id', ['-un', `${uid}`], { encoding: 'utf8', stdio: 'pipe' }).trim();
  } catch {
    return `${uid}`;
  }
}
