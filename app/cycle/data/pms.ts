import type { CyclePrediction, CycleSnapshot, PhaseReason } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, daysBetween, parseISODate } from 'domain/dateKeys';
import { cycleJournalRepository } from './cycleJournalRepository';
import { dailyHealthRepository } from './dailyHealthRepository';

/** A stored label, matched letter for letter. */
export const PMS_LABEL = 'PMS (ثبت خودم)';

export type PmsSnapshot = {
  /** Days that she marked as PMS herself. */
  recorded: DateKey[];
  /** Coming days of the estimated window. */
  estimated: DateKey[];
  /** Start of the cycle that the window belongs to; null without a window. */
  sourceCycle: DateKey | null;
  source: CyclePrediction['source'];
  reasonCodes: PhaseReason[];
};

export function pmsFromPrediction(
  entries: DailyEntry[],
  snapshot: CycleSnapshot,
  today: DateKey,
): PmsSnapshot {
  const { pmsWindow, anchorStart, source, phaseReasonCodes } = snapshot.prediction;
  const marked = entries
    .filter(({ date, symptoms }) => date <= today && symptoms.includes(PMS_LABEL))
    .map(({ date }) => date)
    .filter((date) => parseISODate(date));
  const recorded = [...new Set(marked)].sort();
  const known = new Set([...recorded, ...snapshot.periodDays]);
  const length = pmsWindow ? Math.max(0, daysBetween(pmsWindow.start, pmsWindow.end) + 1) : 0;
  const window = Array.from({ length }, (_, index) => addDateDays(pmsWindow?.start ?? '', index));
  return {
    recorded,
    estimated: window.filter((day) => day >= today && !known.has(day)),
    sourceCycle: pmsWindow ? anchorStart : null,
    source: pmsWindow ? source : 'none',
    reasonCodes: [...phaseReasonCodes],
  };
}

export const pmsRepository = {
  async getSnapshot(today: DateKey): Promise<PmsSnapshot> {
    const [entries, snapshot] = await Promise.all([
      dailyHealthRepository.list(),
      cycleJournalRepository.getSnapshot(today),
    ]);
    return pmsFromPrediction(entries, snapshot, today);
  },
};
