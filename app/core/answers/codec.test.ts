/*
 * Checks that answers survive the way to the account and back, and that merging changes only what
 * was answered. The first test builds its cases from the questions themselves, so a new question
 * is covered without being added here; the others pin down empty, invalid, older and newer
 * answers.
 */
import { accountAnswers } from 'domain/api/accountAnswers';
import { decodeAccountAnswers, encodeAccountAnswers, mergeAccountAnswers } from './codec';
import { answerLabels } from './labels';
import { allAnswerable, fieldKey, type TaskField } from './tasks';

/**
 * A wheel is tried at both ends, a multiple choice with all its choices at once, and a single
 * choice with each in turn.
 */
function possibleAnswers(field: TaskField): string[][] {
  if (field.kind === 'date') return [['2026-03-21']];
  if (field.kind === 'wheel') return [[String(field.wheel.min)], [String(field.wheel.max)]];
  return field.multi ? [field.choices] : field.choices.map((choice) => [choice]);
}

/**
 * Each answer stands in a record of its own, so that no other answer can influence how it is
 * encoded.
 */
const everyAnswer = allAnswerable.flatMap(({ id, fields }) =>
  fields.flatMap((field, position) =>
    possibleAnswers(field).map((answer) => ({ [fieldKey(id, position)]: answer })),
  ),
);

test('the account accepts every answer that can be given, and gives it back', () => {
  for (const answer of everyAnswer) {
    // The strict schema also refuses fields that it does not know, so a misspelt field in the
    // table fails here.
    const stored = accountAnswers.strict().parse(encodeAccountAnswers(answer));
    expect(decodeAccountAnswers(stored)).toEqual(answer);
  }
});

test('the same word is stored by the question that it answers', () => {
  const yes = ['بله'];
  expect(encodeAccountAnswers({ 'first-pregnancy.0': yes, 'cycle-regular.0': yes })).toEqual({
    firstPregnancy: 'yes',
    cycleRegularity: 'regular',
  });
});

test('an empty answer clears dates, lengths and interests, and skips any other question', () => {
  const empty = {
    'conditions.0': [],
    'last-period.0': [],
    'cycle-length.0': [],
    'interests.0': [],
    'goals.0': [],
  };
  // The skipped keys follow the table and not the input, where the conditions come before the
  // goals.
  const stored = {
    lastPeriodStart: null,
    cycleLength: null,
    interests: [],
    skippedAnswers: ['goals.0', 'conditions.0'],
  };
  expect(encodeAccountAnswers(empty)).toEqual(stored);
  expect(decodeAccountAnswers(stored)).toEqual(empty);
});

// Labels are compared character by character, so even a missing zero-width joiner makes an answer
// invalid.
test.each([
  [
    'a label without its joiner',
    { 'conditions.0': [answerLabels.conditions.none.replace('\u200c', '')] },
  ],
  ['no number', { 'cycle-length.0': ['x'] }],
])('%s is refused', (_, answers) => {
  expect(() => encodeAccountAnswers(answers)).toThrow('INVALID_ANSWER');
});

test('codes of a newer version are not shown, and stay', () => {
  const stored: Record<string, unknown> = {
    goals: ['conceive', 'newGoal'],
    showOvulation: false,
    skippedAnswers: ['new.0'],
  };
  expect(decodeAccountAnswers(stored)).toEqual({
    'goals.0': [answerLabels.goals.conceive],
    'cycle-display.0': ['false'],
  });
  // "conceive" has a label and is replaced; "newGoal" has none and is put back after the new
  // choice.
  const changed = mergeAccountAnswers(stored, { 'goals.0': [answerLabels.goals.track_cycle] });
  expect(changed.goals).toEqual(['track_cycle', 'newGoal']);
});

test('a dating by the last period also stores that period, any other clears it', () => {
  const encoded = (dating: object) =>
    encodeAccountAnswers({
      'last-menstrual-period.0': ['2026-01-01'],
      'pregnancy-dating.0': [JSON.stringify(dating)],
    });
  // The dating's own date, 2026-02-02, wins over the separate answer of 2026-01-01.
  const byPeriod = { method: 'lmp', date: '2026-02-02' };
  expect(encoded(byPeriod)).toEqual({
    pregnancyDating: byPeriod,
    lastMenstrualPeriod: '2026-02-02',
  });
  expect(encoded({ method: 'unknown' }).lastMenstrualPeriod).toBeNull();
  // With only a last period stored, a dating of the method "lmp" is made up from it.
  expect(decodeAccountAnswers({ lastMenstrualPeriod: '2026-02-02' })['pregnancy-dating.0']).toEqual(
    [JSON.stringify(byPeriod)],
  );
});

test('new answers replace the stored ones and leave the rest alone', () => {
  const stored = {
    goals: ['conceive' as const],
    cycleLength: 30,
    fromNewerVersion: 1,
    skippedAnswers: ['conditions.0'],
  };
  // Skipping the goals removes the stored ones and adds their key after the one skipped before.
  const skipped = mergeAccountAnswers(stored, { 'goals.0': [] });
  expect(skipped).toEqual({
    cycleLength: 30,
    fromNewerVersion: 1,
    skippedAnswers: ['conditions.0', 'goals.0'],
  });
  // Once both questions are answered no skipped key is left, and the field itself disappears.
  const answered = mergeAccountAnswers(skipped, {
    'goals.0': [answerLabels.goals.track_cycle],
    'conditions.0': [answerLabels.conditions.pcos],
  });
  expect(answered).toEqual({
    goals: ['track_cycle'],
    conditions: ['pcos'],
    cycleLength: 30,
    fromNewerVersion: 1,
  });
});

test('lengths of earlier versions count until there is a current one', () => {
  // The older 31 yields to the current 28, while the older 6 still counts because no current
  // period length is given.
  const answers = { 'cycle-lengths.0': ['31'], 'cycle-lengths.1': ['6'], 'cycle-length.0': ['28'] };
  expect(encodeAccountAnswers(answers)).toEqual({ cycleLength: 28, bleedingLength: 6 });
});
