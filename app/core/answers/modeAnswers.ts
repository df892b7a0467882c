/*
 * Filters answers by mode, both under the phone's keys and under the account's fields, and builds
 * the answers with which a switch of mode starts. Both filters rest on isHidden, which reads the
 * step table. The restore decodes the saved sets, layers them from oldest to newest and ends with
 * the phone's filter.
 */
import type { OnboardingRecord } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { type ExperienceMode, experienceOrder } from 'domain/experience';
import { answerFields } from './answerFields';
import { decodeAccountAnswers } from './codec';
import { primaryGoalCodes } from './goals';
import { type ProfileAnswers, questionOf, withCurrentKeys } from './profileAnswers';
import { modesAsking } from './stepOrder';

/** The answers without those to questions that only other modes ask. */
export function answersForMode(mode: ExperienceMode, answers: ProfileAnswers): ProfileAnswers {
  // This key is no page of the setup, so isHidden lets it through and it needs a rule of its own.
  const asked = (key: string) =>
    !isHidden(mode, key) && (mode === 'pregnancy' || key !== 'last-menstrual-period.0');
  return pick(withCurrentKeys(answers), asked);
}

/** The account's answers without those to questions that only other modes ask. */
export function onboardingDataForMode(
  mode: ExperienceMode,
  answers: AccountAnswers,
): AccountAnswers {
  const hidden = new Set<string>(
    answerFields.filter(({ key }) => isHidden(mode, key)).map(({ field }) => field),
  );
  if (mode !== 'pregnancy') hidden.add('pregnancyDating').add('lastMenstrualPeriod');
  const kept: AccountAnswers = pick(answers, (field) => !hidden.has(field));
  // The list names questions by key, not by field, so it is filtered separately. The object from
  // pick is new, so the caller's answers stay unchanged.
  if (kept.skippedAnswers)
    kept.skippedAnswers = kept.skippedAnswers.filter((key) => !isHidden(mode, key));
  return kept;
}

/**
 * The answers with which a switch to the mode begins: its own from when she last used it, and the
 * newest ones to every question that modes have in common.
 */
export function restoredExperienceAnswers(
  mode: ExperienceMode,
  record: OnboardingRecord,
): ProfileAnswers {
  const answers = decodeAccountAnswers(record.savedExperiences[mode]?.answers ?? {});
  // Later sets overwrite earlier ones below, so the highest revision must come last.
  const oldestFirst = [...Object.values(record.savedExperiences), record].sort(
    (first, second) => first.revision - second.revision,
  );
  for (const saved of oldestFirst)
    Object.assign(answers, pick(decodeAccountAnswers(saved.answers), isShared));
  // Current answers that already belong to this mode count in full, not just the shared ones.
  if (record.answers.goals?.includes(primaryGoalCodes[mode]))
    Object.assign(answers, decodeAccountAnswers(record.answers));
  return answersForMode(mode, answers);
}

const questionsInCommon = [
  'postpartum-status',
  'cycle-regular',
  'last-period',
  'period-length',
  'cycle-length',
  'contraception',
  'conditions',
];

function isShared(key: string): boolean {
  const question = questionOf(key);
  const modes = modesAsking(question);
  // A question outside the setup, such as body, belongs to no mode and is carried over.
  if (!modes) return question !== 'last-menstrual-period';
  return modes.length === experienceOrder.length || questionsInCommon.includes(question);
}

function isHidden(mode: ExperienceMode, key: string): boolean {
  // The comparison with false matters: for a question outside the setup the result is undefined,
  // and it must not count as hidden.
  return modesAsking(questionOf(key))?.includes(mode) === false;
}

function pick<Value>(
  record: Record<string, Value>,
  wanted: (key: string) => boolean,
): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).filter(([key]) => wanted(key)));
}
