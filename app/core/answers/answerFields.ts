/*
 * Pairs the keys under which the phone holds answers with the fields of the account. The codec
 * walks this table both ways: to encode texts, to decode stored values, and to find which stored
 * fields new answers replace. A question with several fields has a row for each, as "body.0" for
 * the height and "body.1" for the weight. The dating of a pregnancy has no row, because the codec
 * stores it as an object and handles it apart.
 */
import type { AnswerField } from 'domain/answers';

/**
 * A row without "list" stores only the first of its texts. With "list" the whole array is stored,
 * and a merge also keeps the codes in it that have no label here.
 */
export type AnswerFieldRow = {
  /** Where the phone keeps the answer: the question's id and the field's position. */
  key: string;
  /** Where the account keeps it. */
  field: AnswerField;
  /**
   * Decides how a text is stored: a number must be finite or the answer is refused, a boolean is
   * true for "true" alone, and a text is kept as its code. Decoding needs no kind, since it turns
   * each value into a string.
   */
  kind: 'text' | 'number' | 'boolean';
  /** Takes several choices. */
  list?: true;
};

/** Skipped answers are listed in this order. */
export const answerFields: AnswerFieldRow[] = [
  { key: 'self-use.0', field: 'selfUse', kind: 'text' },
  { key: 'goals.0', field: 'goals', kind: 'text', list: true },
  { key: 'birth-year.0', field: 'birthYearJalali', kind: 'number' },
  { key: 'first-pregnancy.0', field: 'firstPregnancy', kind: 'text' },
  { key: 'postpartum-status.0', field: 'postpartumStatus', kind: 'text' },
  { key: 'interests.0', field: 'interests', kind: 'text', list: true },
  { key: 'cycle-regular.0', field: 'cycleRegularity', kind: 'text' },
  { key: 'last-period.0', field: 'lastPeriodStart', kind: 'text' },
  { key: 'last-menstrual-period.0', field: 'lastMenstrualPeriod', kind: 'text' },
  { key: 'period-length.0', field: 'bleedingLength', kind: 'number' },
  { key: 'cycle-length.0', field: 'cycleLength', kind: 'number' },
  { key: 'cycle-prediction.0', field: 'cyclePredictionMode', kind: 'text' },
  { key: 'period-prediction.0', field: 'periodPredictionMode', kind: 'text' },
  { key: 'cycle-display.0', field: 'showOvulation', kind: 'boolean' },
  { key: 'cycle-display.1', field: 'showFertileWindow', kind: 'boolean' },
  { key: 'contraception.0', field: 'contraception', kind: 'text' },
  { key: 'recent-contraception.0', field: 'stoppedContraception', kind: 'text' },
  { key: 'ttc-duration.0', field: 'conceiveDuration', kind: 'text' },
  { key: 'perimenopause-symptoms.0', field: 'perimenopauseSymptoms', kind: 'text', list: true },
  { key: 'conditions.0', field: 'conditions', kind: 'text', list: true },
  { key: 'period-reminder.0', field: 'periodReminder', kind: 'boolean' },
  { key: 'fertile-reminder.0', field: 'fertileReminder', kind: 'boolean' },
  { key: 'check-in-reminder.0', field: 'checkInReminder', kind: 'boolean' },
  { key: 'pregnancy-reminder.0', field: 'pregnancyReminder', kind: 'boolean' },
  { key: 'cycle-effects.0', field: 'cycleEffects', kind: 'text', list: true },
  { key: 'cycle-effects.1', field: 'moodEffects', kind: 'text', list: true },
  { key: 'body.0', field: 'heightCm', kind: 'number' },
  { key: 'body.1', field: 'weightKg', kind: 'number' },
  { key: 'sleep.0', field: 'sleepGoals', kind: 'text', list: true },
  { key: 'sleep.1', field: 'sleepDuration', kind: 'text' },
  { key: 'period-view.0', field: 'periodFeeling', kind: 'text' },
  { key: 'period-view.1', field: 'periodKnowledge', kind: 'text' },
  { key: 'discharge.0', field: 'dischargeAwareness', kind: 'boolean' },
  { key: 'relationship-content.0', field: 'relationshipContent', kind: 'boolean' },
];
