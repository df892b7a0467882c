import packaged from './content.json';

export type PartnerMode = 'cycle' | 'ttc' | 'pregnancy';

type Choice = { id: string; text: string };

type PartnerArticle = {
  id: string;
  slug: string;
  mode: PartnerMode;
  title: string;
  summary: string;
  /** In the text format of the library's articles. */
  bodyMarkdown: string;
  sourceIds: string[];
  /** Anything but "reviewed" holds the article back, and what belongs to it. */
  reviewStatus: string;
};

type Companion = { id: string; title: string; mode: PartnerMode; articleId: string };

export type PartnerStory = Companion & { slides: { title: string; body: string }[] };

export type PartnerQuestion = {
  id: string;
  prompt: string;
  options: Choice[];
  correctOptionId: string;
  explanation: string;
};
export type PartnerQuiz = Companion & { questions: PartnerQuestion[] };

export type PartnerPoll = Companion & { prompt: string; options: Choice[]; privacyNotice: string };

type PartnerSource = {
  id: string;
  title: string;
  url: string;
  /** When the reviewer read it. */
  accessedAt: string | null;
  /** What the texts take from it. */
  scope: string;
};

export type PartnerContentFile = {
  articles: PartnerArticle[];
  stories: PartnerStory[];
  quizzes: PartnerQuiz[];
  polls: PartnerPoll[];
  sources: PartnerSource[];
};

export type PartnerEntry =
  | ({ kind: 'article' } & PartnerArticle)
  | ({ kind: 'story' } & PartnerStory)
  | ({ kind: 'quiz' } & PartnerQuiz)
  | ({ kind: 'poll' } & PartnerPoll);

/** What companions may read: articles that passed the medical review, and what belongs to them. */
export function createPartnerContent(file: PartnerContentFile, { includeUnreviewed = false } = {}) {
  const articles = file.articles.filter(
    ({ reviewStatus }) => includeUnreviewed || reviewStatus === 'reviewed',
  );
  const published = new Set(articles.map(({ id }) => id));
  const belongs = ({ articleId }: Companion) => published.has(articleId);
  const entries: PartnerEntry[] = [
    ...articles.map((article) => ({ kind: 'article' as const, ...article })),
    ...file.stories.filter(belongs).map((story) => ({ kind: 'story' as const, ...story })),
    ...file.quizzes.filter(belongs).map((quiz) => ({ kind: 'quiz' as const, ...quiz })),
    ...file.polls.filter(belongs).map((poll) => ({ kind: 'poll' as const, ...poll })),
  ];
  return {
    catalog: (mode: string) => entries.filter((entry) => entry.mode === mode),
    sources: (articleId: string) => {
      const cited = articles.find(({ id }) => id === articleId)?.sourceIds ?? [];
      return file.sources.filter(({ id }) => cited.includes(id));
    },
  };
}

export const partnerContent = createPartnerContent(packaged as PartnerContentFile);
