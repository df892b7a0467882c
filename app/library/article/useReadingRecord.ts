import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { report } from '@/core/loading/report';
import { readingRepository } from '../readingRepository';
import type { ReaderNotice } from './ReaderNotices';

/** Scrolling on within this time sends nothing. */
const PAUSE_MS = 1200;

type Options = {
  /** None before the article is there. */
  articleId: string | undefined;
  percent: number;
  setNotice: (change: (notice?: ReaderNotice) => ReaderNotice | undefined) => void;
};

/** Tells the back end how far she has read. The furthest counts, so coming back to the top is safe. */
export function useReadingRecord({ articleId, percent, setNotice }: Options) {
  const user = useAccountStore(({ account }) => account?.profile.userId);
  const [saving, setSaving] = useState(false);
  const [finished, setFinished] = useState(false);
  const reached = useRef(0);
  useEffect(() => {
    reached.current = percent;
  });

  const keep = useCallback(
    async (progress: number) => {
      if (!articleId || !user) return;
      try {
        await readingRepository.progress(articleId, progress, user);
        setNotice((notice) => (notice === 'historyUnsaved' ? undefined : notice));
      } catch (failure) {
        report(failure);
        setNotice(() => 'historyUnsaved');
      }
    },
    [articleId, user, setNotice],
  );

  useFocusEffect(
    useCallback(() => {
      keep(0);
      return () => {
        keep(reached.current);
      };
    }, [keep]),
  );

  useEffect(() => {
    if (percent === 0) return;
    const timer = setTimeout(() => keep(percent), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [percent, keep]);

  /** Whether it is kept that she has read it all. */
  async function finish(): Promise<boolean> {
    if (!articleId || saving) return false;
    if (!user) {
      setNotice(() => 'signInToFinish');
      return false;
    }
    setSaving(true);
    setNotice(() => undefined);
    try {
      await readingRepository.progress(articleId, 100, user);
      setFinished(true);
      return true;
    } catch (failure) {
      report(failure);
      setNotice(() => 'finishFailed');
      return false;
    } finally {
      setSaving(false);
    }
  }

  return { saving, finished, finish, reportAgain: () => keep(percent) };
}
