import { fieldsOf, valueIn } from '@/core/loading/fromOutside';

/** What the phone remembers of how far she has come with the app's guidance. */
export type GuideRecord = {
  /** Getting-started tasks, first done first. */
  done: string[];
  /** Tips and tours that she has dismissed. */
  seenTips: string[];
  hidden: boolean;
  celebrated: boolean;
};

const MOST_READ = 100;

export const emptyRecord: GuideRecord = {
  done: [],
  seenTips: [],
  hidden: false,
  celebrated: false,
};

const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string').slice(0, MOST_READ) : [];

/** Whatever can't be read counts as not there. */
export function parseGuideRecord(stored: string | null): GuideRecord {
  const { done, seenTips, hidden, celebrated } = fieldsOf(valueIn(stored));
  return {
    done: texts(done),
    seenTips: texts(seenTips),
    hidden: hidden === true,
    celebrated: celebrated === true,
  };
}
