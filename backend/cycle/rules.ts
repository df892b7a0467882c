import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** Where all that a snapshot says is worked out. */
const homes = ['./', '../../domain/'].map((home) => fileURLToPath(new URL(home, import.meta.url)));

function nameRules(): string {
  const hash = createHash('sha256');
  for (const home of homes)
    for (const file of readdirSync(home, { recursive: true, encoding: 'utf8' }).sort())
      if (/(?<!\.test)\.ts$/.test(file)) hash.update(file).update(readFileSync(join(home, file)));
  return hash.digest('base64url').slice(0, 12);
}

/**
 * Names the rules by which this release makes snapshots: a hash of all their sources, so that nobody
 * has to remember to raise a version.
 */
export const rulesName = nameRules();
