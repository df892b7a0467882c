import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { AppRelease } from 'domain/api/releases';
import { validReleaseUrl } from 'domain/releaseChannels';
import { releaseValidation } from 'domain/releases';
import { withDatabase } from '../db/open';
import { runCommand, StartError } from '../startError';
import { publishRelease } from './releases';

/** Publishes the release that a JSON file describes; its fields are those of `AppRelease`. */
await runCommand(async () => {
  const [file] = process.argv.slice(2);
  if (!file) throw new StartError('Name the JSON file that describes the release.');
  // npm starts the command in the package's folder; the path is meant from where it was typed.
  const path = resolve(process.env.INIT_CWD ?? '', file);
  const release = readRelease(path);
  const faults = releaseValidation(release);
  const { EXPO_PUBLIC_MAKER_DOMAIN: domain } = process.env;
  if (release.channel === 'direct' && !validReleaseUrl(release.url, 'direct'))
    faults.push(`The link must lead to EXPO_PUBLIC_MAKER_DOMAIN, which is ${domain || 'not set'}.`);
  if (faults.length > 0) throw new StartError(faults.join('\n'));
  await withDatabase((pool) => publishRelease(pool, release));
  console.log(`${release.version} (${release.build}) is published in ${release.channel}.`);
});

function readRelease(path: string): AppRelease {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch (error) {
    throw new StartError(`${path} describes no release: ${(error as Error).message}`);
  }
}
