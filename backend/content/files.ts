/*
 * Reads the content files and refuses those that can't be served. Names are resolved against this
 * module's folder, so it doesn't matter where the process was started. A page is split into head
 * and text, the text is checked for markup, and the head is parsed and then checked by a schema.
 * The faults found on this way go through `badFile`, which names the file and the reason.
 */
import { readdir, readFile } from 'node:fs/promises';
import { parse } from 'yaml';
import { z } from 'zod';
import { StartError } from '../startError';
import { markupFault } from './markup';

const place = (file: string) => new URL(file, import.meta.url);

export const readText = (file: string) => readFile(place(file), 'utf8');

/** The files of a folder by their names without the ending, in the order of the names. */
export async function readFolder(folder: string, ending: string): Promise<Map<string, Buffer>> {
  // A folder is listed in no promised order, hence the sort. `Promise.all` and `Map` both keep it,
  // whichever file is read first.
  const files = (await readdir(place(folder))).filter((file) => file.endsWith(ending)).sort();
  return new Map(
    await Promise.all(
      files.map(
        async (file) =>
          [file.slice(0, -ending.length), await readFile(place(`${folder}/${file}`))] as const,
      ),
    ),
  );
}

/** Texts with a head between two lines of dashes, checked, by the names of their files. */
export async function readPages<Head extends z.ZodType>(folder: 'articles' | 'help', head: Head) {
  const files = await readFolder(folder, '.md');
  return [...files].map(([name, content]) => {
    const file = `${folder}/${name}.md`;
    // The head ends at the first line of three dashes, so a later one belongs to the text.
    // "---\ntitle: a\n---\nText" gives "title: a\n" and "Text". Without a match both stay
    // undefined and the next line refuses the file, as it does for a text of mere spaces.
    const [, headText, text] = content.toString().match(/^---\n(.*?\n)---\n(.*)$/s) ?? [];
    if (!headText || !text?.trim()) throw badFile(file, 'it needs a head between --- and a text.');
    const fault = markupFault(text, folder);
    if (fault) throw badFile(file, fault);
    return { name, file, head: checked(head, file, parseYaml(file, headText)), text: text.trim() };
  });
}

export const badFile = (file: string, reason: string) =>
  new StartError(`backend/content/${file} cannot be served: ${reason}`);

/**
 * Adds the file's name, which the parser's own message lacks. The result is unknown until
 * `checked` has passed it.
 */
export function parseYaml(file: string, text: string): unknown {
  try {
    return parse(text);
  } catch (error) {
    throw badFile(file, (error as Error).message);
  }
}

/**
 * Returns what the schema makes of the value, not the value itself, so defaults are filled in: an
 * article's head without a format comes back with "article".
 */
export function checked<Schema extends z.ZodType>(
  schema: Schema,
  file: string,
  value: unknown,
): z.output<Schema> {
  const { success, data, error } = schema.safeParse(value);
  if (!success) throw badFile(file, z.prettifyError(error));
  return data;
}
