import type { ReadingEntry } from 'domain/api/content';
import { readingForPregnancyWeek } from 'domain/pregnancyCare';
import { ReadingState } from '@/core/ReadingState';
import { ReadingRows } from '../ReadingRows';
import { ReadingSection } from '../ReadingSection';
import { PregnancyCare } from './PregnancyCare';

type Props = { entries: ReadingEntry[]; finished: ReadonlySet<string>; week: number };

export function PregnancyWeekReading({ entries, finished, week }: Props) {
  const reading = readingForPregnancyWeek(entries, week, finished);
  return (
    <>
      <ReadingSection title={`خواندنی‌های هفته ${week}`} />
      <ReadingRows entries={reading} finished={finished} />
      {reading.length === 0 && (
        <ReadingState
          title="برای این هفته هنوز مقاله‌ای نداریم"
          detail="از انتخابگر بالا، هفتهٔ دیگری را ببین."
        />
      )}
      <PregnancyCare key={week} week={week} />
    </>
  );
}
