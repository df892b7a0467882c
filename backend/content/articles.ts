/*
 * Turns the pages of the articles folder into what is served. `readPages` checks head and text,
 * then the category's id is looked up for its title, and the sources from the head become a last
 * section of the body. A fault in any page throws with the name of its file, so no article is
 * returned at all until it is mended.
 */
import { type Category, type ReadingEntry, readingEntry } from 'domain/api/content';
import { readingMinutes } from 'domain/content';
import { z } from 'zod';
import { badFile, checked, readPages } from './files';

/**
 * Title and address are put unescaped into `[title](url)`. A "]" or a line break in the title, or
 * a ")" in the address, would end the link too early.
 */
const source = z.object({
  title: z.string().regex(/^[^\]\n]+$/),
  url: z
    .url({ protocol: /^https$/ })
    .regex(/^[^)]+$/)
    .optional(),
});
type Source = z.infer<typeof source>;

/** What stands above an article's text. */
const articleHead = readingEntry
  .pick({
    title: true,
    topics: true,
    pregnancyWeeks: true,
    summary: true,
    coverAlt: true,
    reviewStatus: true,
  })
  .extend({
    category: readingEntry.shape.categoryId,
    format: readingEntry.shape.format.default('article'),
    /** What the article rests on; a page on paper has no address. */
    sources: z.array(source).min(1),
  });

export type Article = ReadingEntry & { body: string };

/**
 * Categories and covers must have been read before. Of the covers only the keys matter: for KQ001
 * the key `KQ001/full` decides whether there is a `coverUrl`.
 */
export async function readArticles(
  categories: Category[],
  covers: ReadonlyMap<string, unknown>,
): Promise<Article[]> {
  const pages = await readPages('articles', articleHead);
  // The id is the file's name, not a field of the head. `category` and `sources` are taken out so
  // that the spread below doesn't carry them into the entry in their raw form.
  return pages.map(({ name: id, file, head: { category: categoryId, sources, ...head }, text }) => {
    const category = categories.find((candidate) => candidate.id === categoryId);
    if (!category) throw badFile(file, `there is no category ${categoryId}.`);
    // The minutes are counted from the text alone, without the section of sources that the body
    // gets.
    return {
      id: checked(readingEntry.shape.id, file, id),
      ...head,
      category: category.title,
      categoryId,
      coverUrl: covers.has(`${id}/full`) ? `/v1/content/covers/${id}` : undefined,
      readingMinutes: readingMinutes(text),
      body: `${text}\n\n${sourceSection(sources, head.reviewStatus)}`,
    };
  });
}

/**
 * This section is added after `markupFault` has seen the text, so it has to keep the rules of the
 * markup by itself. A source without an address becomes `- title`, one with an address `-
 * [title](url)`.
 */
function sourceSection(sources: Source[], status: ReadingEntry['reviewStatus']): string {
  const section = [
    '## منابع',
    'این مطلب را می‌توانی با این صفحه‌ها بسنجی؛ بیشترشان انگلیسی‌اند:',
    sources.map(({ title, url }) => `- ${url ? `[${title}](${url})` : title}`).join('\n'),
  ];
  // Asks for anything but "reviewed", so a status added later gets the warning too. The warning is
  // an entry of its own because a box needs empty lines around it.
  if (status !== 'reviewed')
    section.push(
      '!!! مهم این مطلب هنوز بازبینی پزشکی نشده است. پیش از تصمیم دربارهٔ دارو یا درمان، با پزشک، ماما یا داروساز حرف بزن.',
    );
  return section.join('\n\n');
}
