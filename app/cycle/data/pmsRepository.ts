import type { DateKey } from 'domain/dateKeys';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { type PmsSnapshot, pmsFromPrediction } from '../rules/pms';
import { cycleJournalRepository } from './cycleJournalRepository';

export const pmsRepository = {
  async getSnapshot(today: DateKey): Promise<PmsSnapshot> {
    const [entries, snapshot] = await Promise.all([
      dailyHealthRepository.list(),
      cycleJournalRepository.getSnapshot(today),
    ]);
    return pmsFromPrediction(entries, snapshot, today);
  },
};
