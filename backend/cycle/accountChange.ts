import type { AccountAnswers, AccountContext } from 'domain/api/account';
import type { DateKey } from 'domain/dateKeys';
import type { Transaction } from '../db/pool';

export type AccountChange = {
  previousAnswers: AccountAnswers;
  answers: AccountAnswers;
  /** All revisions of the account context, oldest first. */
  contexts: Pick<
    AccountContext,
    'id' | 'revision' | 'mode' | 'lifeStage' | 'effectiveFrom' | 'pregnancyExit'
  >[];
  today: DateKey;
};

export async function applyAccountChange(
  _tx: Transaction,
  _userId: string,
  _change: AccountChange,
): Promise<void> {}

export async function deleteCycleData(_tx: Transaction, _userId: string): Promise<void> {}
