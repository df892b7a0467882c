import { z } from 'zod';
import {
  articleIdPattern,
  articleStatuses,
  categoryIdPattern,
  pregnancyWeekLimits,
  slugPattern,
  storyCovers,
  storyImagePattern,
  storyKickerLimit,
  storyLinkLabelLimit,
  storyPhases,
  storyScreens,
  storySlideLimit,
  storyTints,
  storyTopicLimit,
  storyWindowAnchors,
  storyWindowLimit,
  storyWindowRanges,
} from '../content';
import { isContentTopic } from '../contentTopics';
import { experienceOrder } from '../experience';

const text = z.string().trim().min(1);
const articleId = z.string().regex(articleIdPattern);
const categoryId = z.string().regex(categoryIdPattern);
const topic = z.string().refine(isContentTopic, 'no such topic');
const pregnancyWeek = z.int().min(pregnancyWeekLimits.min).max(pregnancyWeekLimits.max);

export const category = z.strictObject({ id: categoryId, title: text });
export type Category = z.infer<typeof category>;

export const readingEntry = z.strictObject({
  id: articleId,
  title: text,
  /** The category's title. */
  category: text,
  categoryId,
  summary: text,
  /** In the reader's markup. Lists leave it out. */
  body: text.optional(),
  coverUrl: text.optional(),
  coverAlt: text.optional(),
  format: z.enum(['article', 'video']),
  readingMinutes: z.int().positive().optional(),
  topics: z.array(topic).optional(),
  pregnancyWeeks: z
    .strictObject({ from: pregnancyWeek, to: pregnancyWeek })
    .refine(({ from, to }) => from <= to, 'from lies after to')
    .optional(),
  reviewStatus: z.enum(articleStatuses),
});
export type ReadingEntry = z.infer<typeof readingEntry>;

export type ArticleList = { entries: ReadingEntry[]; total: number };

export const articleQuery = z.object({
  q: z.string().max(200).default(''),
  category: z.string().optional(),
  limit: z.coerce.number().int().min(1).max(500).default(500),
});

export const coverQuery = z.object({ size: z.enum(['card', 'full']).default('full') });
export type CoverQuery = z.infer<typeof coverQuery>;

const storyWindow = z
  .strictObject({ anchor: z.enum(storyWindowAnchors), from: z.int(), to: z.int() })
  .refine(({ anchor, from, to }) => {
    const { min, max } = storyWindowRanges[anchor];
    return min <= from && from <= to && to <= max;
  }, 'outside the days of its anchor');
export type StoryWindow = z.infer<typeof storyWindow>;

const linkLabel = text.max(storyLinkLabelLimit);
const storyScreen = z.enum(Object.keys(storyScreens) as (keyof typeof storyScreens)[]);

const storySlide = z.strictObject({
  heading: text,
  body: text,
  /** Shown alone, without heading and body: what it says stands in it and in `alt`. */
  image: z.string().regex(storyImagePattern).optional(),
  alt: text.optional(),
  link: z
    .discriminatedUnion('kind', [
      z.strictObject({ kind: z.literal('article'), articleId, label: linkLabel }),
      z.strictObject({ kind: z.literal('screen'), screen: storyScreen, label: linkLabel }),
    ])
    .optional(),
});
export type StorySlide = z.infer<typeof storySlide>;

export const story = z.strictObject({
  id: z.string().regex(slugPattern),
  title: text,
  tint: z.enum(storyTints),
  /** Empty lists mean every mode, every phase, every day. */
  modes: z.array(z.enum(experienceOrder)).default([]),
  phases: z.array(z.enum(storyPhases)).default([]),
  windows: z.array(storyWindow).max(storyWindowLimit).default([]),
  /** Null shows the day's own kicker, an empty text none. */
  kicker: z.string().max(storyKickerLimit).nullable().default(null),
  cover: z.enum(storyCovers).nullable().default(null),
  topics: z.array(topic).max(storyTopicLimit).default([]),
  articleId: articleId.nullable().default(null),
  slides: z.array(storySlide).min(1).max(storySlideLimit),
});
export type Story = z.infer<typeof story>;
export type StoryTint = Story['tint'];
export type StoryPhase = Story['phases'][number];

const reviewQuestion = z
  .strictObject({
    question: text,
    options: z.array(text).min(2),
    /** The text of the right option. */
    answer: text,
    explanation: text,
  })
  .refine(({ options }) => new Set(options).size === options.length, 'two options are the same')
  .refine(({ options, answer }) => options.includes(answer), 'the answer is none of the options');
export type ReviewQuestion = z.infer<typeof reviewQuestion>;

/** Articles to read one after another. */
export const servedPath = z.strictObject({
  id: z.string().regex(slugPattern),
  title: text,
  description: text,
  categoryId,
  articleIds: z.array(articleId).min(1),
  guide: z
    .strictObject({
      goal: text,
      outcomes: z.array(text),
      check: reviewQuestion.nullable().default(null),
    })
    .optional(),
});
export type ServedPath = z.infer<typeof servedPath>;
