import { readdir, readFile } from 'node:fs/promises';
import { parse } from 'yaml';
import { z } from 'zod';
import { StartError } from '../startError';

const folderOf = (folder: string) => new URL(`${folder}/`, import.meta.url);

/** The files of a folder by their names without the ending, in the order of the names. */
export async function readFolder(folder: string, ending: string): Promise<Map<string, Buffer>> {
  const files = (await readdir(folderOf(folder))).filter((file) => file.endsWith(ending)).sort();
  const contents = await Promise.all(
    files.map((file) => readFile(new URL(file, folderOf(folder)))),
  );
  return new Map(
    contents.map((content, index) => [files[index].slice(0, -ending.length), content]),
  );
}

export const readText = (file: string) => readFile(new URL(file, import.meta.url), 'utf8');

export const badFile = (file: string, reason: string) =>
  new StartError(`backend/content/${file} cannot be served: ${reason}`);

export function parseYaml(file: string, text: string): unknown {
  try {
    return parse(text);
  } catch (error) {
    throw badFile(file, (error as Error).message);
  }
}

export function checked<Schema extends z.ZodType>(
  schema: Schema,
  file: string,
  value: unknown,
): z.output<Schema> {
  const { success, data, error } = schema.safeParse(value);
  if (!success) throw badFile(file, z.prettifyError(error));
  return data;
}
