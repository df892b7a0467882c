import { type Motion, prefersStillness } from './motions';

export type SharedValue<T> = {
  get: () => T;
  /** Ends a motion that is under way, and may begin another. */
  set: (next: T | Motion) => void;
};

type Watchers = Set<() => void>;

/** Writes down what is being read, while something watches. */
let note: ((watchers: Watchers) => void) | undefined;

const due: Watchers = new Set();

/** Watchers run once for all that changes together, and still before the next picture. */
function wake(watchers: Watchers) {
  if (due.size === 0)
    queueMicrotask(() => {
      const runs = [...due];
      due.clear();
      for (const run of runs) run();
    });
  for (const run of watchers) due.add(run);
}

/** Hands on what `read` gives, now and whenever a shared value changes that it has read. */
export function watch<T>(read: () => T, react: (result: T) => void) {
  const sources = new Set<Watchers>();
  const run = () => {
    note = (watchers) => {
      watchers.add(run);
      sources.add(watchers);
    };
    const result = read();
    note = undefined;
    react(result);
  };
  run();
  return () => {
    due.delete(run);
    for (const watchers of sources) watchers.delete(run);
  };
}

export function makeMutable<T>(initial: T): SharedValue<T> {
  const watchers: Watchers = new Set();
  let current = initial;
  let motion: ReturnType<Motion> | undefined;
  let frame = 0;

  const put = (next: T) => {
    if (next === current) return;
    current = next;
    wake(watchers);
  };
  const move = (steps: ReturnType<Motion>) => {
    const { value, done } = steps.next();
    if (!done) frame = requestAnimationFrame(() => move(steps));
    put(value as T);
  };
  return {
    get() {
      note?.(watchers);
      return current;
    },
    set(next) {
      if (motion) {
        cancelAnimationFrame(frame);
        motion.return(0);
        motion = undefined;
      }
      if (typeof next !== 'function') return put(next);
      motion = (next as Motion)(current as number, prefersStillness());
      move(motion);
    },
  };
}

export const cancelAnimation = <T>(value: SharedValue<T>) => value.set(value.get());
