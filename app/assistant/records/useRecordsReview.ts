/*
 * Reads her diary, cycle snapshot and reading catalog on demand and turns them into a review.
 * `readReview` does one complete pass, while the hook holds the range and what is shown. A counter
 * ties each result to the run that asked for it, so changing the range or leaving the screen
 * discards late answers.
 */
import { tehranDateKey } from 'domain/dateKeys';
import { readingForSymptoms } from 'domain/symptomTopics';
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { readingRepository } from '@/library/readingRepository';
import { lastCompleteCycle, type RecordsSummary, summarizeRecords } from './recordsSummary';

export const LAST_CYCLE = 'last-cycle';
export type RecordsRange = typeof LAST_CYCLE | 7 | 30 | 90;

export type RecordsReview = {
  summary: RecordsSummary;
  reading: { id: string; title: string; symptom: string }[];
  /** The library couldn't be read; nothing is known about what there is. */
  noLibrary: boolean;
};

type Shown = { review?: RecordsReview; busy?: boolean; error?: string };

const noWholeCycle =
  'برای گزارش چرخهٔ قبلی، به دو شروع پریود و تأیید کامل‌بودن فاصلهٔ بین آن‌ها نیاز است.';
const unreadable = 'ثبت‌ها دریافت نشدند. اتصال را بررسی کن و دوباره تلاش کن.';

async function readReview(range: RecordsRange): Promise<Shown> {
  const today = tehranDateKey();
  // Only the catalog may fail without stopping the review; a failure of either of the others
  // rejects and ends as the `unreadable` error.
  const [entries, snapshot, library] = await Promise.all([
    dailyHealthRepository.list(),
    cycleJournalRepository.getSnapshot(today),
    readingRepository.catalog().catch(() => undefined),
  ]);
  const days =
    range === LAST_CYCLE ? lastCompleteCycle(snapshot.history) : { end: today, days: range };
  if (!days) return { error: noWholeCycle };
  const summary = summarizeRecords(entries, snapshot.periodDays, days.end, days.days);
  const reviewed = (library ?? []).filter(({ reviewStatus }) => reviewStatus === 'reviewed');
  const labels = summary.symptoms.map(({ label }) => label);
  // Reads the mode at the moment of the run, outside React, so a later change doesn't alter a
  // review already shown.
  const picks = readingForSymptoms(reviewed, labels, useAppStore.getState().experience);
  return {
    review: {
      summary,
      reading: picks.map(({ entry, symptom }) => ({ id: entry.id, title: entry.title, symptom })),
      noLibrary: !library,
    },
  };
}

/** Her records of a while, summed up on the phone whenever she asks for it. */
export function useRecordsReview(asked: string | undefined) {
  // `asked` sets only the initial range, and any value other than `last-cycle`, even `7`, starts
  // at 30 days.
  const [range, setRange] = useState<RecordsRange>(asked === LAST_CYCLE ? LAST_CYCLE : 30);
  const [shown, setShown] = useState<Shown>({});
  const latest = useRef(0);

  /** What is worked out belongs to the moment: nothing of it waits on a screen out of sight. */
  const drop = useCallback(() => {
    // Raising the counter makes a run still under way outdated. If run 1 is reading and this sets
    // the counter to 2, its result no longer matches and is ignored.
    latest.current += 1;
    setShown({});
  }, []);
  useFocusEffect(useCallback(() => drop, [drop]));

  const review = async () => {
    latest.current += 1;
    const own = latest.current;
    setShown({ busy: true });
    const result = await readReview(range).catch(() => ({ error: unreadable }));
    if (own === latest.current) setShown(result);
  };
  const choose = (next: RecordsRange) => {
    setRange(next);
    drop();
  };
  // The function is returned as `run` because `review` is already the name of the result in
  // `shown`.
  return { ...shown, range, choose, run: review };
}
