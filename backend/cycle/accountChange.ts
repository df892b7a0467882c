import type { AccountContext } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { isPeriodDateBlocked, isPregnancy } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import type { Transaction } from '../db/pool';
import { pregnanciesIn, timesIn } from './background';
import { applyAnsweredStart, emptyJournal, withoutAnsweredStart } from './journal';
import { changeCycle } from './store';

type AccountChange = {
  previousAnswers: AccountAnswers;
  answers: AccountAnswers;
  /** She is still in her first setup. */
  isSettingUp: boolean;
  /** The one in force, once she has any. */
  context: AccountContext | undefined;
  today: DateKey;
};

/** Brings what her account says about her cycle into the journal and the forecast. */
export async function applyAccountChange(
  tx: Transaction,
  userId: string,
  { previousAnswers, answers, isSettingUp, context, today }: AccountChange,
): Promise<void> {
  const start = context && !isPregnancy(context) ? answers.lastPeriodStart : null;
  // An estimate that was made before she was asked for her cycle length was never one of hers.
  const isFirstLength = !previousAnswers.cycleLength && answers.cycleLength;
  await changeCycle(tx, userId, today, ({ revision, journal, background }) => {
    const known =
      isFirstLength && !journal.isHerOwn ? { ...journal, firstEstimate: undefined } : journal;
    // "I don't know" takes back the day that she had just named; later it deletes no history.
    if (isSettingUp && answers.lastPeriodStart === null && known.answeredStart && !known.isHerOwn)
      return { revision: revision + 1, journal: withoutAnsweredStart(known) };
    const times = timesIn(journal, background, today);
    const isUsable = start && start <= today && !isPeriodDateBlocked(start, pregnanciesIn(times));
    // An answer is taken over once: what she did with the day since then stands.
    if (!isUsable || start === journal.answeredStart) return { revision, journal: known };
    const seeded = applyAnsweredStart(known, start, times);
    const isAdded = seeded.days !== known.days;
    return { revision: isAdded ? revision + 1 : revision, journal: seeded };
  });
}

/** Nothing is left but the revision, which goes on: other devices keep the highest they saw. */
export async function deleteCycleData(tx: Transaction, userId: string): Promise<void> {
  await tx.query(
    `UPDATE cycle_journals SET version = version + 1, revision = revision + 1,
       journal = $2, snapshot_day = NULL, snapshot = NULL
     WHERE user_id = $1`,
    [userId, JSON.stringify(emptyJournal)],
  );
}
