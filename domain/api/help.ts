import { z } from 'zod';
import {
  type HelpScreen,
  type HelpSection,
  helpIdPattern,
  helpScreens,
  helpSections,
} from '../help';

const helpId = z.string().regex(helpIdPattern);
const screen = z.enum(Object.keys(helpScreens) as HelpScreen[]);

export const helpArticle = z.strictObject({
  id: helpId,
  sectionId: z.enum(Object.keys(helpSections) as HelpSection[]),
  title: z.string().min(5).max(120),
  summary: z.string().min(10).max(240),
  /** In the markup of the help centre. */
  body: z.string().min(40).max(12_000),
  /** More words to find it by. */
  keywords: z.array(z.string().min(1)).max(20),
  related: z.array(helpId).max(6),
  /** The screens that it explains. */
  screens: z.array(screen),
  /** Stands among the frequent questions. */
  popular: z.boolean(),
  sort: z.int(),
  updatedAt: z.iso.datetime(),
  /** Leads to the screen that it is about. */
  action: z.strictObject({ label: z.string().min(1).max(40), screen }).optional(),
});
export type HelpArticle = z.infer<typeof helpArticle>;

export type HelpCatalog = { articles: HelpArticle[] };
