import type { Transaction } from '../db/pool';

export async function deleteDailyEntries(_tx: Transaction, _userId: string): Promise<void> {}
