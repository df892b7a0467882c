import { z } from 'zod';
import { type FeedbackReason, feedbackReasons, helpIdPattern } from '../help';
import { isSupportMessage, type SupportTopic, supportTopics } from '../support';
import { refusedAs } from './refusedAs';
import { shownText } from './shownText';

const helpId = z.string().regex(helpIdPattern);
const message = refusedAs(
  'SUPPORT_LENGTH',
  z.string().overwrite(shownText).refine(isSupportMessage),
);

export const helpParams = z.object({ id: helpId });

export const reportMissRequest = z.object({ query: z.string().trim().min(1).max(120) });
export type ReportMissRequest = z.infer<typeof reportMissRequest>;

export const helpFeedbackRequest = z.object({
  helpful: z.boolean(),
  reason: z.enum(Object.keys(feedbackReasons) as FeedbackReason[]).optional(),
});
export type HelpFeedbackRequest = z.infer<typeof helpFeedbackRequest>;

export const ticketParams = z.object({ id: z.uuid() });

export const createTicketRequest = z.object({
  topic: z.enum(Object.keys(supportTopics) as SupportTopic[]),
  body: message,
  /** The phone that she writes from. */
  device: z.object({
    appVersion: z.string().max(40).nullable(),
    platform: z.string().max(20),
    osVersion: z.string().max(40).nullable(),
  }),
  /** Help articles that she read before, the latest last. */
  viewedHelp: z.array(helpId).max(10),
});
export type CreateTicketRequest = z.infer<typeof createTicketRequest>;

export const replyRequest = z.object({ body: message });
export type ReplyRequest = z.infer<typeof replyRequest>;

export type SupportMessage = {
  id: string;
  author: 'user' | 'team';
  body: string;
  /** A help article that the team added. */
  helpArticleId?: string;
  createdAt: string;
};

export type TicketSummary = {
  id: string;
  /** What she calls it by. */
  number: number;
  topic: SupportTopic;
  /** Waiting for the team, answered by it, or over. */
  status: 'open' | 'answered' | 'closed';
  /** Answers that she has not seen. */
  unread: number;
  /** How the last message begins. */
  preview: string;
  updatedAt: string;
};

export type SupportTicket = TicketSummary & { messages: SupportMessage[] };

export type TicketList = { tickets: TicketSummary[]; unread: number };
