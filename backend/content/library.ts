import { category } from 'domain/api/content';
import { z } from 'zod';
import { readArticles } from './articles';
import { checked, parseYaml, readFolder, readText } from './files';
import { readStories, readStoryPictures } from './stories';

/** By article and size: `KQ001/full`, `KQ001/card`. */
async function readCovers(): Promise<Map<string, Buffer>> {
  const files = await readFolder('pictures/covers', '.webp');
  return new Map(
    [...files].map(([name, bytes]) => {
      const [id, size = 'full'] = name.split('-');
      return [`${id}/${size}`, bytes];
    }),
  );
}

async function readFiles() {
  const file = 'categories.yaml';
  const categories = checked(z.array(category), file, parseYaml(file, await readText(file)));
  const covers = await readCovers();
  const storyPictures = await readStoryPictures();
  return {
    categories,
    articles: await readArticles(categories, covers),
    stories: await readStories(storyPictures),
    covers,
    storyPictures,
  };
}

let library: ReturnType<typeof readFiles> | undefined;

/** Everything there is to read, in the order in which it is served; read from its files once. */
export function readLibrary() {
  library ??= readFiles();
  return library;
}
