/*
 * Picks up to four journeys to suggest, from today's symptoms, the mode, the cycle snapshot and
 * earlier conversations. `assistantOffers` tries candidates in a fixed order, and that order is
 * the ranking, since the list is cut at the end and never sorted. Each candidate passes through
 * the inner `offer`, which drops duplicates and journeys already finished or archived. The helpers
 * below it find the newest matching thread, the latest period start and the start of the current
 * premenstrual window.
 */
import type { AssistantThreadSummary } from 'domain/api/assistant';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { AssistantJourneyId } from 'domain/assistant';
import { assistantJourneys } from 'domain/assistant/journeys';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { topicsForSymptoms } from 'domain/symptomTopics';

const MOST_OFFERS = 4;

/**
 * Applies to the symptom loop alone; the other calls that offer `pms` and `ttc` check the mode
 * themselves.
 */
const endedByPregnancy: AssistantJourneyId[] = ['pms', 'missed-period', 'ttc'];

const ofSymptoms = 'مرتبط با علائمی که امروز ثبت کرده‌ای';

export type AssistantOffer = {
  id: AssistantJourneyId;
  title: string;
  reason: string;
  /** The conversation in which she is in the middle of it. */
  threadId?: string;
};

type Day = {
  today: DateKey;
  mode: ExperienceMode;
  /** What she logged today. */
  symptoms: string[];
  snapshot?: CycleSnapshot;
  threads: AssistantThreadSummary[];
};

/** The journeys that fit what she logged today and where she stands, the most fitting first. */
export function assistantOffers({
  today,
  mode,
  symptoms,
  snapshot,
  threads,
}: Day): AssistantOffer[] {
  const topics = topicsForSymptoms(symptoms, mode);
  const isPregnant = mode === 'pregnancy';
  const offers: AssistantOffer[] = [];

  /** Once she has finished or left a journey, it isn't offered again until `since` is another day. */
  const offer = (id: AssistantJourneyId, reason: string, since = today) => {
    const journey = assistantJourneys.find((one) => one.id === id);
    // The first call for an id wins, together with its reason, so a later call for the same
    // journey changes nothing.
    if (!journey || offers.some((one) => one.id === id)) return;
    const thread = latestOf(threads, id, since);
    // A thread that gets past this line is active, so the `threadId` below always points to a
    // conversation she can continue.
    if (thread && (thread.archived || thread.journey?.status !== 'active')) return;
    offers.push({ id, title: journey.title, reason, threadId: thread?.id });
  };

  // Comes first so that this symptom puts `pregnancy` at the top; the general call further down
  // then finds it already listed.
  if (isPregnant && topics.includes('pregnancy-bleeding')) offer('pregnancy', ofSymptoms);
  if (!isPregnant && latestStart(snapshot, today) === today)
    offer('cycle-review', 'با شروع پریودی که ثبت کرده‌ای');
  for (const { id, contentTopics } of assistantJourneys) {
    const isOver = isPregnant && endedByPregnancy.includes(id);
    if (contentTopics.some((topic) => topics.includes(topic)) && !isOver) offer(id, ofSymptoms);
  }
  if (symptoms.length > 0) offer('symptom-log', 'برای مرور یا تکمیل ثبت امروز');
  const pmsStart = isPregnant ? undefined : startOfPmsAround(snapshot, today);
  // Passing the window's start makes one finished talk count for the whole window: with 8 to 12
  // March, a talk on the 9th silences `pms` through the 12th.
  if (pmsStart) offer('pms', 'مرتبط با بازهٔ تخمینی پیش از پریود', pmsStart);
  if (isPregnant) offer('pregnancy', 'بر اساس تجربهٔ بارداری انتخاب‌شدهٔ خودت');
  if (mode === 'ttc') offer('ttc', 'بر اساس تجربهٔ اقدام به بارداری انتخاب‌شدهٔ خودت');
  // Runs only when nothing else was added, and can itself be held back, so the result may be
  // empty.
  if (offers.length === 0) offer('app-guide', 'راهنمای انجام کارهای داخل کلوا');
  return offers.slice(0, MOST_OFFERS);
}

/** Her newest conversation of the journey among those begun on that day or later. */
const latestOf = (threads: AssistantThreadSummary[], id: AssistantJourneyId, since: DateKey) =>
  threads
    .filter(
      ({ journey, createdAt }) =>
        journey?.id === id && tehranDateKey(new Date(journey.startedAt ?? createdAt)) >= since,
    )
    .sort((one, other) => (one.updatedAt < other.updatedAt ? 1 : -1))[0];

/**
 * Future and excluded episodes don't count. Date keys sort as text in date order, so the last one
 * is the latest; without a snapshot or a fitting episode the result is undefined and never equals
 * today.
 */
const latestStart = (snapshot: CycleSnapshot | undefined, today: DateKey): DateKey | undefined =>
  snapshot?.episodes
    .filter(({ start, excludedReason }) => start <= today && !excludedReason)
    .map(({ start }) => start)
    .sort()
    .at(-1);

function startOfPmsAround(snapshot: CycleSnapshot | undefined, today: DateKey) {
  if (!snapshot) return undefined;
  const { forecastStatus, phaseSource, pmsWindow } = snapshot.prediction;
  if (forecastStatus !== 'available' || phaseSource !== 'calendar' || !pmsWindow) return undefined;
  return pmsWindow.start <= today && today <= pmsWindow.end ? pmsWindow.start : undefined;
}
