import type { Account, OnboardingRecord, ServerConfiguration } from 'domain/api/account';
import type { AssistantInbox, AssistantThread } from 'domain/api/assistant';
import type { CommentList } from 'domain/api/community';
import type { ArticleList, Category, ReadingEntry, ServedPath, Story } from 'domain/api/content';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DailyEntryReply, DailyListReply } from 'domain/api/daily';
import type { HelpArticle, HelpCatalog } from 'domain/api/help';
import type { PartnerSnapshot } from 'domain/api/partner';
import type { HistoryItem } from 'domain/api/reading';
import type { SupportTicket, TicketList } from 'domain/api/support';
import type { CommunityProfile } from 'domain/community';
import { fieldsOf } from '../loading/fromOutside';
import { report } from '../loading/report';

type Least<Reply> = Reply extends (infer Item)[]
  ? Least<Item>[]
  : Reply extends object
    ? { [Name in keyof Reply]?: Least<Reply[Name]> }
    : Reply;

const least = <Reply>(example: Least<Reply>) => example;

const entry = { id: '', title: '', category: '', categoryId: '', summary: '' };
const helpArticle = {
  ...{ id: '', title: '', summary: '', body: '', updatedAt: '' },
  ...{ keywords: [], related: [], screens: [] },
};
const ticket = { id: '', number: 0, preview: '', updatedAt: '' };
const thread = { id: '', title: '', createdAt: '', updatedAt: '', revision: 0 };

/**
 * What no page can be drawn without, by the address that gives it: the smallest reply that has it.
 * Its values only stand for their kind, null for any, and a first item for all of a list.
 */
const needed = {
  '/v1/config': least<ServerConfiguration>({ healthDataMode: 'real' }),
  '/v1/me': least<Account>({
    phase: 'authenticated',
    profile: { displayName: '', revision: 0 },
    identities: [],
    settings: { revision: 0 },
  }),
  '/v1/me/onboarding': least<OnboardingRecord>({
    ...{ revision: 0, step: '', answers: {}, savedExperiences: {} },
  }),
  '/v1/me/cycle': least<CycleSnapshot>({
    revision: 0,
    life: { stage: 'ownCycle' },
    prediction: {
      ...{ generatedOn: '', inputRevision: 0, forecastStatus: 'suspended', sampleCount: 0 },
      ...{ observedLengths: [], reasonCodes: [], phaseReasonCodes: [] },
      ...{ anchorStart: null, cycleDay: null, estimatedLength: null, variationDays: null },
      ...{ periodStart: null, window: null, daysPastWindow: null },
      ...{ ovulationDate: null, fertileWindow: null, pmsWindow: null },
    },
    initialPrediction: { periodStart: null },
    history: [{ start: '', current: true, periodDays: 0, nextPeriod: null }],
    periodDays: [],
    episodes: [{ start: '' }],
    periodBlockedRanges: [{ start: '' }],
  }),
  '/v1/me/daily': least<DailyListReply>({
    items: [{ date: '', symptoms: [], note: '', waterGlasses: 0, medications: [] }],
  }),
  '/v1/me/daily/*': least<DailyEntryReply>({ revision: 0 }),
  '/v1/me/partner': least<PartnerSnapshot>({ scopes: [], revision: 0 }),
  '/v1/me/reading/bookmarks': least<ReadingEntry[]>([entry]),
  '/v1/me/reading/history': least<HistoryItem[]>([{ ...entry, progress: 0, lastReadAt: '' }]),
  '/v1/me/reading/comments/*': least<CommentList>({
    comments: [{ id: '', body: '', createdAt: '' }],
  }),
  '/v1/me/community/profile': least<CommunityProfile>({ name: '', color: 0, tags: [] }),
  '/v1/me/support/tickets': least<TicketList>({ tickets: [ticket], unread: 0 }),
  '/v1/me/support/tickets/*': least<SupportTicket>({
    ...ticket,
    messages: [{ id: '', body: '', createdAt: '' }],
  }),
  '/v1/me/assistant': least<AssistantInbox>({
    ...{ revision: 0, settings: {}, memories: [], capabilities: {}, threads: [thread] },
  }),
  '/v1/me/assistant/threads/*': least<AssistantThread>({
    ...thread,
    messages: [{ id: '', text: '', createdAt: '' }],
  }),
  '/v1/help': least<HelpCatalog>({ articles: [helpArticle] }),
  '/v1/help/articles/*': least<HelpArticle>(helpArticle),
  '/v1/content/articles': least<ArticleList>({ entries: [entry] }),
  '/v1/content/articles/*': least<ReadingEntry>(entry),
  '/v1/content/categories': least<Category[]>([{ id: '', title: '' }]),
  '/v1/content/paths': least<ServedPath[]>([
    { id: '', title: '', description: '', categoryId: '', articleIds: [] },
  ]),
  '/v1/content/stories': least<Story[]>([
    { id: '', title: '', modes: [], phases: [], slides: [{ heading: '', body: '' }] },
  ]),
};

/** The first thing that a reply lacks, by the way to it. */
function lack(reply: unknown, example: unknown, way = 'reply'): string | undefined {
  if (example === null) return reply === undefined ? way : undefined;
  const isList = Array.isArray(example);
  if (typeof reply !== typeof example || reply === null || Array.isArray(reply) !== isList)
    return way;
  const fields = fieldsOf(reply);
  // Each item of a list has to be like the example's first one.
  const parts = isList && example.length > 0 ? Object.keys(fields) : Object.keys(fieldsOf(example));
  for (const name of parts) {
    const part = fieldsOf(example)[isList ? 0 : name];
    const found = lack(fields[name], part, `${way}.${isList ? '*' : name}`);
    if (found) return found;
  }
  return undefined;
}

const isNeeded = (name: string): name is keyof typeof needed => name in needed;

/** Whether a reply has all that the app needs: the back end may be older than this build, or newer. */
export function isWhole(path: string, reply: unknown): boolean {
  const address = path.replace(/\?.*/, '');
  const name = [address, address.replace(/[^/]+$/, '*')].find(isNeeded);
  const lacking = name && lack(reply, needed[name]);
  if (lacking) report(new Error(`${name} lacks ${lacking}`));
  return !lacking;
}
