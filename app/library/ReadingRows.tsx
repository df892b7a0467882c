import type { ReadingEntry } from 'domain/api/content';
import { ReadingRow } from './ReadingRow';

type Props = { entries: ReadingEntry[]; finished: ReadonlySet<string> };

/** Articles one under another, with a mark on those that she has read. */
export const ReadingRows = ({ entries, finished }: Props) =>
  entries.map((entry) => (
    <ReadingRow key={entry.id} item={entry} completed={finished.has(entry.id)} />
  ));
