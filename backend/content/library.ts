/*
 * Puts everything that can be read into one object and keeps it for the life of the process.
 * Categories and covers are read before the articles, which look up titles and cover addresses in
 * them, and the story pictures before the stories that use them. One file that fails its check
 * rejects the whole library.
 */
import { category, type ServedPath, servedPath } from 'domain/api/content';
import { z } from 'zod';
import { readArticles } from './articles';
import { checked, parseYaml, readFolder, readText } from './files';
import { readStories, readStoryPictures } from './stories';

/** By article and size: `KQ001/full`, `KQ001/card`. */
async function readCovers(): Promise<Map<string, Buffer>> {
  const files = await readFolder('pictures/covers', '.webp');
  return new Map(
    [...files].map(([name, bytes]) => {
      // "KQ001-card" becomes `KQ001/card`; "KQ001" has no second half and becomes `KQ001/full`.
      const [id, size = 'full'] = name.split('-');
      return [`${id}/${size}`, bytes];
    }),
  );
}

/** In the order of their categories. */
async function readPaths(): Promise<ServedPath[]> {
  const files = await readFolder('paths', '.yaml');
  // The sort is stable, so paths of the same category stay in the order of their file names.
  return [...files]
    .map(([id, content]) => {
      const file = `paths/${id}.yaml`;
      const path = parseYaml(file, content.toString());
      // The id is spread last, so the file's name wins over an id written inside. An empty file
      // spreads to nothing and is left to the schema to refuse.
      return checked(servedPath, file, { ...(path as object), id });
    })
    .sort((one, other) => one.categoryId.localeCompare(other.categoryId));
}

async function readFiles() {
  const file = 'categories.yaml';
  const categories = checked(z.array(category), file, parseYaml(file, await readText(file)));
  const covers = await readCovers();
  const storyPictures = await readStoryPictures();
  return {
    categories,
    articles: await readArticles(categories, covers),
    paths: await readPaths(),
    stories: await readStories(storyPictures),
    covers,
    storyPictures,
  };
}

/**
 * Holds the promise, not the result, so callers who come while the files are still being read
 * share that one reading. A failed reading is kept as well, and later calls get the same error.
 */
let library: ReturnType<typeof readFiles> | undefined;

/** Everything there is to read, in the order in which it is served; read from its files once. */
export function readLibrary() {
  library ??= readFiles();
  return library;
}
