/*
 * Translates between the labels that the phone keeps as answers and the codes that the account
 * stores. Encoding and decoding both walk answerFields, and both treat the dating of a pregnancy
 * separately, as JSON text on the phone. Merging removes the stored fields that are answered anew,
 * encodes the answers, and puts back the codes that could not be shown.
 */
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { type AnswerFieldRow, answerFields } from './answerFields';
import { answerLabels } from './labels';
import { type ProfileAnswers, withCurrentKeys } from './profileAnswers';

/** What an empty answer stores; any other question counts as skipped. */
const emptyValues: AccountAnswers = {
  lastPeriodStart: null,
  lastMenstrualPeriod: null,
  bleedingLength: null,
  cycleLength: null,
  interests: [],
};

const labelsByField: Partial<Record<AnswerFieldRow['field'], Record<string, string>>> =
  answerLabels;

/** Fails with "INVALID_ANSWER" when an answer is none that its question offers. */
export function encodeAccountAnswers(answers: ProfileAnswers): AccountAnswers {
  const current = withCurrentKeys(answers);
  const encoded: Record<string, unknown> = {};
  const skippedAnswers: string[] = [];
  for (const row of answerFields) {
    const texts = current[row.key];
    // A missing key means that nothing was said, which is different from an empty array, an answer
    // that clears or skips.
    if (!texts) continue;
    if (texts.length > 0) {
      const values = texts.map((text) => storedValue(row, text));
      encoded[row.field] = row.list ? values : values[0];
    } else if (row.field in emptyValues) encoded[row.field] = emptyValues[row.field];
    else skippedAnswers.push(row.key);
  }
  if (skippedAnswers.length > 0) encoded.skippedAnswers = skippedAnswers;

  // This comes after the loop so that the dating overrides a last period answered separately: a
  // due date sets it to null.
  const dating = current['pregnancy-dating.0']?.[0];
  if (dating) {
    const pregnancyDating = JSON.parse(dating) as AccountAnswers['pregnancyDating'];
    encoded.pregnancyDating = pregnancyDating;
    encoded.lastMenstrualPeriod = lastPeriodOf(pregnancyDating);
  }
  return encoded;
}

/** Codes that this version does not know are left out. */
export function decodeAccountAnswers(stored: AccountAnswers): ProfileAnswers {
  const answers: ProfileAnswers = {};
  for (const { key, field } of answerFields) {
    const value = stored[field];
    // A stored null becomes an empty answer. A list of nothing but unknown codes becomes one too.
    if (value !== undefined) answers[key] = shownAnswer(field, value);
    else if (stored.skippedAnswers?.includes(key)) answers[key] = [];
  }
  const { lastMenstrualPeriod: date } = stored;
  const dating = stored.pregnancyDating ?? (date ? { method: 'lmp', date } : undefined);
  if (dating) answers['pregnancy-dating.0'] = [JSON.stringify(dating)];
  return answers;
}

/** The stored record with the given answers laid over it; what they do not name stays. */
export function mergeAccountAnswers(
  stored: AccountAnswers,
  answers: ProfileAnswers,
): AccountAnswers {
  const current = withCurrentKeys(answers);
  // Skipped keys are taken out first, because the old and the new ones must be combined rather
  // than overwritten.
  const { skippedAnswers: skippedBefore = [], ...merged } = stored;
  const unseen: Record<string, unknown[]> = {};
  for (const { key, field, list } of answerFields) {
    if (!(key in current)) continue;
    // The unknown codes have to be read before the field is deleted below.
    if (list) unseen[field] = unknownCodes(field, merged[field]);
    delete merged[field];
  }
  const { skippedAnswers: skippedNow = [], ...encoded } = encodeAccountAnswers(current);
  for (const [field, codes] of Object.entries(unseen))
    if (codes.length > 0) encoded[field] = [...((encoded[field] as unknown[]) ?? []), ...codes];
  // A key named now is no longer skipped from before; if its new answer is empty, the encoding
  // lists it again.
  const stillSkipped = skippedBefore.filter((key) => !(key in current));
  const skippedAnswers = [...new Set([...stillSkipped, ...skippedNow])];
  // The encoded fields come last, so a new dating also replaces the stored one, which no row of
  // the table has deleted.
  return { ...merged, ...encoded, ...(skippedAnswers.length > 0 && { skippedAnswers }) };
}

/** What she chose in a newer version. She can't see it here, and so doesn't take it back. */
const unknownCodes = (field: AnswerFieldRow['field'], codes: unknown): unknown[] =>
  Array.isArray(codes) ? codes.filter((code) => !(code in (labelsByField[field] ?? {}))) : [];

/** The first day of the last period, when it is that which dates the pregnancy. */
export function lastPeriodOf(dating: AccountAnswers['pregnancyDating']): string | null {
  return dating?.method === 'lmp' ? dating.date : null;
}

function storedValue({ field, kind }: AnswerFieldRow, text: string): string | number | boolean {
  const labels = labelsByField[field];
  // Only the field's own labels are searched, since one word can mean "yes" for one question and
  // "regular" for another. Fields without labels keep the text.
  const code = labels ? Object.keys(labels).find((key) => labels[key] === text) : text;
  if (code === undefined) throw new Error('INVALID_ANSWER');
  if (kind === 'boolean') return code === 'true';
  if (kind === 'text') return code;
  const number = Number(code);
  if (!Number.isFinite(number)) throw new Error('INVALID_ANSWER');
  return number;
}

function shownAnswer(field: AnswerFieldRow['field'], value: unknown): string[] {
  if (value === null) return [];
  const texts = (Array.isArray(value) ? value : [value]).map(String);
  const labels = labelsByField[field];
  if (!labels) return texts;
  // An unknown code yields an empty array, which flatMap drops.
  return texts.flatMap((code) => labels[code] ?? []);
}
