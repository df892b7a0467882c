import type { ReadingEntry } from 'domain/api/content';
import { tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { useDayLog } from '@/today/useDayLog';
import { ReadingRows } from '../ReadingRows';
import { ReadingSection } from '../ReadingSection';
import { openTopic } from '../topics/TopicCards';
import type { Topic } from './educationOrder';
import { readingForToday } from './readingForToday';

type Props = {
  mode: ExperienceMode;
  entries: ReadingEntry[];
  topic: Topic | undefined;
  finished: ReadonlySet<string>;
};

export function NextReading({ mode, entries, topic, finished }: Props) {
  const log = useDayLog(tehranDateKey());
  if (!topic) return null;
  const shown = readingForToday({
    mode,
    entries,
    usual: topic.entries,
    symptoms: log?.symptoms ?? [],
    finished,
  });
  return (
    <>
      <ReadingSection title="برای مطالعهٔ بعدی" action={{ onPress: () => openTopic(topic.title) }} />
      <ReadingRows entries={shown} finished={finished} />
    </>
  );
}
