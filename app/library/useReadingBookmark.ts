import type { ReadingEntry } from 'domain/api/content';
import { useEffect } from 'react';
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import { showDialog } from '@/platform/dialogs';
import { useReadingState } from './bookmarksStore';

/** One article's bookmark; none can be set before the article is there. */
export function useReadingBookmark(entry: ReadingEntry | undefined) {
  const id = entry?.id;
  const loaded = useReadingState((state) => state.loaded);
  const saved = useReadingState(({ entries }) => entries.some((other) => other.id === id));
  const busy = useReadingState((state) => id === undefined || state.busy[id] === true);

  useEffect(() => {
    if (!loaded) useReadingState.getState().refresh();
  }, [loaded]);

  async function toggle() {
    if (!entry || busy) return;
    try {
      await useReadingState.getState().toggle(entry);
    } catch (error) {
      report(error);
      const signedOut = failureCode(error) === 'AUTH_REQUIRED';
      showDialog({
        title: 'ذخیره انجام نشد',
        message: signedOut
          ? 'برای ذخیره مقاله وارد حسابت شو.'
          : 'اتصال را بررسی کن و دوباره تلاش کن.',
      });
    }
  }

  return { saved, busy, toggle };
}
