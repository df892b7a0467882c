import type { CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { formatUnbrokenDate } from 'domain/jalali';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { report } from '@/core/loading/report';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { type CycleBefore, useCycleRefresh } from '@/cycle/data/cycleRefresh';
import type { useCycle } from '@/cycle/data/useCycle';

const RING_BUSY_MIN_MS = 1200;
const RING_DONE_MS = 900;
const RING_NOTICE_MS = 6000;

export type RingStatus = 'busy' | 'done' | 'error';
type Change<Day> = { kind: 'same' } | { kind: 'moved'; from: Day | null; to: Day };
export type RingChange = Change<DateKey>;
/** The same with dates as they are read. */
export type RingNotice = Change<string>;

function ringChange(
  before: CycleBefore | null,
  { prediction, episodes }: CycleSnapshot,
): RingChange | null {
  const { anchorStart, periodStart: to } = prediction;
  if (!to) return null;
  // A new period ends the cycle before it: its estimate didn't move, it is over.
  const isOver =
    before?.anchorStart !== anchorStart &&
    episodes.some(({ start }) => start === before?.anchorStart);
  const from = isOver ? null : (before?.periodStart ?? null);
  return from === to ? { kind: 'same' } : { kind: 'moved', from, to };
}

const readableNotice = (change: RingChange): RingNotice =>
  change.kind === 'same'
    ? change
    : {
        kind: 'moved',
        from: change.from && formatUnbrokenDate(change.from),
        to: formatUnbrokenDate(change.to),
      };

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Reads the cycle again in plain view after an edit: busy, done, and what moved. */
export function useRingRefresh({
  data,
  retry,
}: Pick<ReturnType<typeof useCycle>, 'data' | 'retry'>) {
  const [status, setStatus] = useState<RingStatus>();
  const [notice, setNotice] = useState<RingNotice | null>(null);
  const [local, setLocal] = useState<CycleSnapshot>();

  const run = useRef(0);
  const before = useRef<CycleBefore | null>(null);

  const refresh = useCallback(async () => {
    run.current += 1;
    const mine = run.current;
    const overtaken = () => run.current !== mine;
    setNotice(null);
    setStatus('busy');
    let snapshot: CycleSnapshot;
    try {
      [snapshot] = await Promise.all([
        cycleJournalRepository.getSnapshot(tehranDateKey()),
        pause(RING_BUSY_MIN_MS),
      ]);
    } catch (failure) {
      report(failure);
      if (!overtaken()) setStatus('error');
      return;
    }
    if (overtaken()) return;
    setLocal(snapshot);
    setStatus('done');
    retry();
    const change = ringChange(before.current, snapshot);
    await pause(RING_DONE_MS);
    if (overtaken()) return;
    setStatus(undefined);
    if (!change) return;
    setNotice(readableNotice(change));
    await pause(RING_NOTICE_MS);
    if (!overtaken()) setNotice(null);
  }, [retry]);

  useFocusEffect(
    useCallback(() => {
      const take = () => {
        const { request, clear } = useCycleRefresh.getState();
        if (!request) return;
        before.current = request;
        clear();
        queueMicrotask(refresh);
      };
      take();
      return useCycleRefresh.subscribe(take);
    }, [refresh]),
  );

  useEffect(
    () => () => {
      run.current += 1;
    },
    [],
  );

  // Without data there is none of today: what was read here may be yesterday's.
  const localIsNewer =
    local && data && data.prediction.inputRevision < local.prediction.inputRevision;
  return {
    status,
    notice,
    data: localIsNewer ? local : data,
    retry: refresh,
    dismissNotice: () => setNotice(null),
  };
}
