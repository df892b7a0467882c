import { createHash } from 'node:crypto';
import { type Story, story } from 'domain/api/content';
import { z } from 'zod';
import { badFile, checked, parseYaml, readFolder } from './files';

/** In its file a slide names its picture; it is served by the hash of the picture's bytes. */
const slideFile = z.looseObject({ picture: z.string().optional() });
const storyFile = z.looseObject({ slides: z.array(slideFile) });

type StoryPictures = Map<string, { hash: string; bytes: Buffer }>;

export async function readStoryPictures(): Promise<StoryPictures> {
  const files = await readFolder('pictures/stories', '.webp');
  return new Map(
    [...files].map(([name, bytes]) => {
      const hash = createHash('sha256').update(bytes).digest('hex');
      return [name, { hash, bytes }];
    }),
  );
}

export async function readStories(pictures: StoryPictures): Promise<Story[]> {
  const files = await readFolder('stories', '.yaml');
  return [...files].map(([id, content]) => {
    const file = `stories/${id}.yaml`;
    const { slides, ...rest } = checked(storyFile, file, parseYaml(file, content.toString()));
    return checked(story, file, {
      ...rest,
      id,
      slides: slides.map(({ picture, ...slide }) => {
        if (!picture) return slide;
        const image = pictures.get(picture)?.hash;
        if (!image) throw badFile(file, `there is no picture ${picture}.`);
        return { ...slide, image };
      }),
    });
  });
}
