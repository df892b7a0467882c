import type { ReadingEntry } from 'domain/api/content';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { ReadingRows } from '../ReadingRows';
import { PregnancyCare } from './PregnancyCare';

type Props = { entries: ReadingEntry[]; finished: ReadonlySet<string>; week: number };

/** What was written for a week of pregnancy, and what is due in it. */
export function PregnancyWeekReading({ entries, finished, week }: Props) {
  return (
    <>
      <ReadingSection title={`خواندنی‌های هفته ${week}`} />
      <ReadingRows entries={entries} finished={finished} />
      {entries.length === 0 && (
        <ReadingState
          title="برای این هفته هنوز مقاله‌ای نداریم"
          detail="از انتخابگر بالا، هفتهٔ دیگری را ببین."
        />
      )}
      <PregnancyCare key={week} week={week} />
    </>
  );
}
