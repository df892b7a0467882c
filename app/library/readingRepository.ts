import type {
  ArticleList,
  Category,
  CoverQuery,
  ReadingEntry,
  ServedPath,
  Story,
} from 'domain/api/content';
import { articleIdPattern } from 'domain/content';
import type { ExperienceMode } from 'domain/experience';
import { serverAddress } from '@/core/backend/buildSettings';
import { fetchContent } from '@/core/backend/publicContent';
import { type LearningPath, learningPaths } from './paths/learningPaths';
import { signedInReading } from './signedInReading';

const FRESH_FOR = 300_000;

export type ReadingLibrary = {
  /** The whole library, in the back end's order. */
  entries: ReadingEntry[];
  /** The first entry of the mode's own category. */
  featured: ReadingEntry | undefined;
};

export const WHOLE_LIBRARY = 'همه مطالب';
const cycleBasics = { id: 'C01', title: 'پایه‌های چرخه' };

const featuredCategories: Record<ExperienceMode, string> = {
  cycle: 'C01',
  ttc: 'C06',
  pregnancy: 'C07',
  perimenopause: 'C09',
};

/** Reads public content; a request serves for five minutes, unless it fails. */
function createReadingRepository(fetchPath: (path: string) => Promise<unknown>) {
  const held = new Map<string, { reply: Promise<unknown>; until: number }>();
  /** What cards on the screen were drawn from, however old: they open without a connection, too. */
  let stories: Story[] | undefined;

  function read<Reply>(path: string): Promise<Reply> {
    const now = Date.now();
    // Each search leaves a reply behind.
    for (const [old, { until }] of held) if (until <= now) held.delete(old);
    const known = held.get(path);
    if (known) return known.reply as Promise<Reply>;
    const reply = fetchPath(path);
    held.set(path, { reply, until: now + FRESH_FOR });
    reply.catch(() => held.delete(path));
    return reply as Promise<Reply>;
  }

  /** Without a query, everything. */
  function search(query = '', category?: string): Promise<ArticleList> {
    const within = category ? `&category=${encodeURIComponent(category)}` : '';
    const limit = query ? '' : '&limit=500';
    return read(`/v1/content/articles?q=${encodeURIComponent(query)}${within}${limit}`);
  }

  const catalog = async () => (await search()).entries;

  return {
    search,
    catalog,

    /** By its id or its exact title. */
    async getEntry(name: string): Promise<ReadingEntry | null> {
      const id = articleIdPattern.test(name)
        ? name
        : (await search(name)).entries.find(({ title }) => title === name)?.id;
      return id ? read(`/v1/content/articles/${id}`) : null;
    },

    /** The articles of a category, by its title or its id, or of the whole library. */
    async getCollection(title: string): Promise<ReadingEntry[]> {
      if (title === WHOLE_LIBRARY) return catalog();
      const categories = await read<Category[]>('/v1/content/categories');
      const name = title === cycleBasics.title ? cycleBasics.id : title;
      const category = categories.find((known) => known.title === name || known.id === name);
      return category ? (await search('', category.id)).entries : [];
    },

    async getLibrary(mode: ExperienceMode): Promise<ReadingLibrary> {
      const entries = await catalog();
      const own = featuredCategories[mode];
      return {
        entries,
        featured: entries.find(({ categoryId }) => categoryId === own) ?? entries[0],
      };
    },

    async getLearningPaths(): Promise<LearningPath[]> {
      const [served, entries] = await Promise.all([
        read<ServedPath[]>('/v1/content/paths'),
        catalog(),
      ]);
      return learningPaths(served, entries);
    },

    async getStories(): Promise<Story[]> {
      const served = await read<Partial<Story>[]>('/v1/content/stories');
      stories = served.map(
        (story) =>
          ({
            ...story,
            cover: story.cover ?? null,
            kicker: story.kicker ?? null,
            topics: story.topics ?? [],
            windows: Array.isArray(story.windows) ? story.windows : [],
          }) as Story,
      );
      return stories;
    },

    knownStories: (): Story[] | undefined => stories,
  };
}

export const readingRepository = { ...createReadingRepository(fetchContent), ...signedInReading };

/** Where a cover is fetched from; nothing for an address that is neither ours nor secure. */
export function readingCoverUrl(
  cover: string | undefined,
  size: CoverQuery['size'] = 'full',
): string | undefined {
  if (cover?.startsWith('/v1/content/covers/'))
    return serverAddress + cover + (size === 'full' ? '' : `?size=${size}`);
  return cover?.startsWith('https://') ? cover : undefined;
}

export const storyImageUrl = (image: string | undefined): string | undefined =>
  image && /^[0-9a-f]{64}$/.test(image)
    ? `${serverAddress}/v1/content/story-images/${image}`
    : undefined;
