/*
 * Links goals to modes and works out what a tap selects. Goals are handled as labels here, not as
 * stored codes, and each mode has one main goal; the remaining goals are interests that can
 * accompany it.
 */
import { type ExperienceMode, experienceOrder } from 'domain/experience';
import { features } from '@/core/features';
import { answerLabels } from './labels';

/** The stored code of the goal that stands for each mode. */
export const primaryGoalCodes = {
  cycle: 'track_cycle',
  ttc: 'conceive',
  pregnancy: 'track_pregnancy',
  perimenopause: 'perimenopause',
} as const satisfies Record<ExperienceMode, string>;

export function primaryGoalFor(mode: ExperienceMode): string {
  return answerLabels.goals[primaryGoalCodes[mode]];
}

/**
 * Includes perimenopause even when its feature is off, so its goal is still treated as a main one.
 */
const primaryGoals = experienceOrder.map(primaryGoalFor);

const isPrimary = (goal: string) => primaryGoals.includes(goal);

export function hasPrimaryGoal(goals: string[]): boolean {
  return goals.some(isPrimary);
}

export function goalInterests(goals: string[]): string[] {
  return goals.filter((goal) => !isPrimary(goal));
}

export function experienceFromGoals(goals: string[]): ExperienceMode {
  // The order of the checks settles a selection with several main goals: pregnancy comes before
  // trying to conceive.
  if (goals.includes(primaryGoalFor('pregnancy'))) return 'pregnancy';
  if (goals.includes(primaryGoalFor('ttc'))) return 'ttc';
  if (features.perimenopause && goals.includes(primaryGoalFor('perimenopause')))
    return 'perimenopause';
  return 'cycle';
}

export function withPrimaryGoal(goals: string[], mode: ExperienceMode): string[] {
  return [primaryGoalFor(mode), ...goalInterests(goals)];
}

const questionsWithExclusiveChoices = ['conditions', 'perimenopause-symptoms'];
/**
 * These are labels of the conditions question, so in another question a choice is exclusive only
 * if it reads the same.
 */
const exclusiveChoices: string[] = [answerLabels.conditions.none, answerLabels.conditions.unknown];

/** What is chosen after a tap on one of a question's labels. */
export function selectOnboardingChoice(
  questionId: string,
  selection: string[],
  tapped: string,
  multi = false,
): string[] {
  if (!multi) return [tapped];
  // This must come before the removal below, or a second tap would leave her without a main goal.
  if (questionId === 'goals' && isPrimary(tapped)) return [...goalInterests(selection), tapped];
  if (selection.includes(tapped)) return selection.filter((label) => label !== tapped);
  if (!questionsWithExclusiveChoices.includes(questionId)) return [...selection, tapped];
  if (exclusiveChoices.includes(tapped)) return [tapped];
  // An ordinary choice drives out "none" and "not sure".
  return [...selection.filter((label) => !exclusiveChoices.includes(label)), tapped];
}
