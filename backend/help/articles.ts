/*
 * Builds the help articles from pages whose heads are checked with the article schema's own field
 * rules, then checks each finished article against the whole schema.
 */
import { type HelpArticle, helpArticle } from 'domain/api/help';
import { helpSections } from 'domain/help';
import { z } from 'zod';
import { checked, readPages } from '../content/files';

/**
 * A page's head calls these two section and updated; the latter is a plain date that becomes
 * midnight UTC below.
 */
const { sectionId, updatedAt, ...fields } = helpArticle.shape;

/** What stands above an article's text. */
const head = z
  .strictObject({ ...fields, section: sectionId, updated: z.iso.date() })
  .omit({ id: true, body: true, sort: true });

const sections = Object.keys(helpSections);

/** Every help article, section by section. */
export async function readHelpArticles(): Promise<HelpArticle[]> {
  const pages = await readPages('help', head);
  // The sort is stable, so pages of one section keep the order in which they were read.
  const placeOf = ({ head }: (typeof pages)[number]) => sections.indexOf(head.section);
  return pages
    .sort((a, b) => placeOf(a) - placeOf(b))
    .map(({ name, file, text, head: { section, updated, ...rest } }, index) =>
      checked(helpArticle, file, {
        ...rest,
        id: name,
        sectionId: section,
        body: text,
        sort: index,
        updatedAt: `${updated}T00:00:00Z`,
      }),
    );
}
