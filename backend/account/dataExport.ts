/*
 * Gathers what is stored for one account into a single object. `dataExport` passes the rate limit
 * first, reads the short sections in parallel, and puts the long ones in as async generators.
 * Those run only when the answer is written, after `dataExport` has returned, so the pool must
 * still be open then. Bookmarks, reading history and comments hold article ids and go through
 * `withTitles` to become readable.
 */
import type { DailyEntry, DailyListReply } from 'domain/api/daily';
import { tehranDateKey } from 'domain/dateKeys';
import { lostCipher } from '../assistant/cipher';
import { readRecord as readAssistant, readThreads } from '../assistant/store';
import { readOwnComments } from '../community/comments';
import { readProfile } from '../community/profiles';
import { readLibrary } from '../content/library';
import { readSnapshot } from '../cycle/store';
import { listEntries } from '../daily/store';
import { readFeedback } from '../help/feedback';
import { unpackJson } from '../http/compression';
import type { Parts } from '../http/longAnswer';
import { limitRate } from '../http/rateLimit';
import type { Services } from '../http/resource';
import { readLink } from '../partner/links';
import { readSettings } from '../partner/settings';
import { readBookmarks, readHistory } from '../reading/store';
import { readTickets } from '../support/store';
import { readAccount } from './account';
import { readContexts } from './contexts';
import { readRecord, recordReply } from './onboardingRecord';

/**
 * The key used below holds the user id, so the ten exports an hour are counted for each account by
 * itself.
 */
const limit = { most: 10, seconds: 3600 };

/**
 * All that the account holds, as she knows it from the app. Lists of long texts come in parts, so
 * that they never stand in memory together.
 */
export async function dataExport({ pool, clock, cipher }: Services, userId: string) {
  // One reading of the clock serves the limit, both Tehran day keys and `exportedAt`, so the
  // sections agree on the day even if midnight passes meanwhile.
  const now = clock.now();
  await limitRate(pool, `export ${userId}`, limit, now);
  const [
    account,
    record,
    contexts,
    cycle,
    bookmarks,
    readingHistory,
    helpFeedback,
    sharing,
    link,
    assistant,
    communityProfile,
  ] = await Promise.all([
    readAccount(pool, userId),
    readRecord(pool, userId),
    readContexts(pool, userId),
    readSnapshot(pool, userId, tehranDateKey(now)),
    readBookmarks(pool, userId),
    readHistory(pool, userId),
    readFeedback(pool, userId),
    readSettings(pool, userId, tehranDateKey(now)),
    readLink(pool, userId),
    cipher === lostCipher ? undefined : readAssistant(pool, cipher, userId),
    readProfile(pool, userId),
  ]);
  // With the lost cipher `assistant` is undefined, so `readThreads` isn't called either, and the
  // other sections are exported without it.
  return {
    exportedAt: now.toISOString(),
    account,
    answers: recordReply(record),
    contexts,
    cycle: unpackJson(cycle),
    dailyEntries: entriesOf(pool, userId),
    bookmarks: await withTitles(bookmarks),
    readingHistory: await withTitles(readingHistory),
    supportTickets: readTickets(pool, userId),
    helpFeedback,
    sharedWithCompanion: sharing,
    connection: link && { name: link.name, role: link.role },
    assistant: assistant && {
      settings: assistant.settings,
      memories: assistant.memories,
      conversations: readThreads(pool, cipher, userId, now),
    },
    communityProfile,
    articleComments: commentsOf(pool, userId),
  };
}

/**
 * Follows `nextBefore` from page to page until it is null. The loop body runs at least once, so an
 * empty log still costs one read.
 */
async function* entriesOf(pool: Services['pool'], userId: string): Parts<DailyEntry> {
  let before: DailyListReply['nextBefore'] = null;
  do {
    const page: DailyListReply = JSON.parse(await listEntries(pool, userId, before ?? undefined));
    // The generator rests here until the consumer asks for more, so the next page isn't fetched
    // before this one is taken.
    yield page.items;
    before = page.nextBefore;
  } while (before);
}

async function* commentsOf(pool: Services['pool'], userId: string) {
  for await (const comments of readOwnComments(pool, userId)) yield await withTitles(comments);
}

async function withTitles<Reading extends { id: string }>(readings: Reading[]) {
  const { articles } = await readLibrary();
  const titles = new Map(articles.map(({ id, title }) => [id, title]));
  // A reading whose article is no longer in the library stays in the list, with an undefined
  // title.
  return readings.map((reading) => ({ title: titles.get(reading.id), ...reading }));
}
