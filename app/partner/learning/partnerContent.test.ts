import packaged from './content.json';
import { createPartnerContent, type PartnerContentFile, partnerContent } from './partnerContent';

const file = packaged as PartnerContentFile;
const everything = createPartnerContent(file, { includeUnreviewed: true });

test('nothing is read before its medical review', () => {
  const waiting = file.articles.filter(({ reviewStatus }) => reviewStatus !== 'reviewed');
  for (const { id, mode } of waiting) {
    expect(partnerContent.sources(id)).toEqual([]);
    expect(partnerContent.catalog(mode).map((entry) => entry.id)).not.toContain(id);
  }
});

test('a reviewed article brings its story, quiz and question along', () => {
  const articles = file.articles.map((article) =>
    article.id === 'KQ188' ? { ...article, reviewStatus: 'reviewed' } : article,
  );
  const ids = createPartnerContent({ ...file, articles })
    .catalog('ttc')
    .map(({ id }) => id);
  expect(ids).toEqual([
    'KQ188',
    'partner-ttc-estimates',
    'partner-ttc-quiz',
    'partner-ttc-reflection',
  ]);
});

test.each(['cycle', 'ttc', 'pregnancy'])('what is written for %s holds together', (mode) => {
  const entries = everything.catalog(mode);
  const articles = entries.filter((entry) => entry.kind === 'article');
  const ids = articles.map(({ id }) => id);
  expect(new Set(entries.map(({ id }) => id)).size).toBe(entries.length);
  for (const entry of entries) {
    if (entry.kind !== 'article') expect(ids).toContain(entry.articleId);
    if (entry.kind !== 'quiz') continue;
    for (const { options, correctOptionId } of entry.questions)
      expect(options.map(({ id }) => id)).toContain(correctOptionId);
  }
  for (const { id, bodyMarkdown, sourceIds } of articles) {
    const links = [...bodyMarkdown.matchAll(/\]\((KQ\d{3})\)/g)].map(([, target]) => target);
    expect(ids.filter((other) => other !== id)).toEqual(expect.arrayContaining(links));
    expect(everything.sources(id)).toHaveLength(sourceIds.length);
  }
});
