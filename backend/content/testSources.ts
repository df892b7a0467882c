import { readdirSync, readFileSync } from 'node:fs';

const top = new URL('../../', import.meta.url);

/** All files of a kind below a folder of the project, by their paths; for tests of what they say. */
export const sourcesIn = (folder: string, kind = /\.tsx?$/): { id: string; text: string }[] =>
  readdirSync(new URL(folder, top), { recursive: true, encoding: 'utf8' })
    .filter((path) => kind.test(path) && !/\.test\.|node_modules/.test(path))
    .map((path) => ({
      id: folder + path,
      text: readFileSync(new URL(folder + path, top), 'utf8'),
    }));
