/*
 * Defines the forms of the health profile and the rules for saving them. Its own tasks cover what
 * the setup leaves out, and stepTask turns the setup's questions into tasks of the same shape, so
 * both can be found by id and edited alike. Each field's answer lives under the key from fieldKey,
 * the task's id and the field's position. The checks and the patch all go through that key, so
 * reordering the fields of a task would attach stored answers to the wrong question.
 */
import type { ExperienceMode } from 'domain/experience';
import { answerLabels } from './labels';
import type { ProfileAnswers } from './profileAnswers';
import { type OnboardingStep, steps, type Wheel } from './steps';

/**
 * The kind decides which other properties exist, so code has to check it before it reads choices
 * or wheel. The caption is open to every kind and tells several fields of one task apart.
 */
export type TaskField = { caption?: string } & (
  | {
      kind: 'choices';
      choices: string[];
      /** A sentence under a choice, by its label. */
      descriptions?: Record<string, string>;
      multi?: boolean;
      /**
       * An empty field of this sort blocks neither saving nor being done.
       */
      optional?: boolean;
    }
  | { kind: 'wheel'; wheel: Wheel }
  | { kind: 'date' }
);

/** A small form of the health profile. */
export type ProfileTask = { id: string; title: string; text: string; fields: TaskField[] };

/** What the setup does not ask. */
const profileTasks: ProfileTask[] = [
  {
    id: 'cycle-effects',
    title: 'چرخه روی چه چیزهایی اثر می‌گذارد؟',
    text: 'هر موردی که در خودت دیده‌ای انتخاب کن.',
    fields: [
      { kind: 'choices', choices: Object.values(answerLabels.cycleEffects), multi: true },
      {
        kind: 'choices',
        caption: 'اگر خلق و سلامت روان را انتخاب کردی، کدام‌ها را تجربه کرده‌ای؟',
        choices: Object.values(answerLabels.moodEffects),
        multi: true,
        optional: true,
      },
    ],
  },
  {
    id: 'body',
    title: 'قد و وزنت را ثبت کن',
    text: 'از قد و وزنت برای نمایش روند و پیشنهادهای عمومی استفاده می‌کنیم. هر وقت خواستی، در پروفایل ویرایششان کن.',
    fields: [
      { kind: 'wheel', caption: 'قد (سانتی‌متر)', wheel: { min: 120, max: 210, initial: 165 } },
      { kind: 'wheel', caption: 'وزن (کیلوگرم)', wheel: { min: 30, max: 150, initial: 60 } },
    ],
  },
  {
    id: 'sleep',
    title: 'خوابت چطور است؟',
    text: 'این پاسخ برای شخصی‌تر شدن محتوای آموزشی است و هر زمان قابل تغییر است.',
    fields: [
      {
        kind: 'choices',
        caption: 'کدام بخش خواب را بهتر می‌خواهی؟',
        choices: Object.values(answerLabels.sleepGoals),
        multi: true,
      },
      {
        kind: 'choices',
        caption: 'معمولاً چند ساعت می‌خوابی؟',
        choices: Object.values(answerLabels.sleepDuration),
      },
    ],
  },
  {
    id: 'period-view',
    title: 'پریود برای تو چطور است؟',
    text: 'پاسخ‌هایت لحن و سطح مطالبی را که می‌بینی تعیین می‌کنند. هیچ پاسخی درست یا غلط نیست.',
    fields: [
      {
        kind: 'choices',
        caption: 'درباره پریودت چه حسی داری؟',
        choices: Object.values(answerLabels.periodFeeling),
      },
      {
        kind: 'choices',
        caption: 'دانشت درباره پریود چقدر است؟',
        choices: Object.values(answerLabels.periodKnowledge),
      },
    ],
  },
  {
    id: 'discharge',
    title: 'از تغییر ترشحات در طول چرخه خبر داشتی؟',
    text: 'ثبت ظاهر و بافت ترشح به شناخت الگوی طبیعی بدن کمک می‌کند.',
    fields: [{ kind: 'choices', choices: Object.values(answerLabels.dischargeAwareness) }],
  },
  {
    id: 'relationship-content',
    title: 'پرسش‌ها و محتوای مربوط به رابطه را ببینی؟',
    text: 'اگر بله را انتخاب کنی، مطالب رابطه در بخش آموزش و ثبت روزانه نمایش داده می‌شود.',
    fields: [{ kind: 'choices', choices: Object.values(answerLabels.relationshipContent) }],
  },
];

/** Every question that can be answered again from the health profile. */
export const allAnswerable: ProfileTask[] = [...profileTasks, ...steps.flatMap(stepTask)];

/**
 * Ids of tasks about the period or the cycle. Of the six tasks above, a pregnancy keeps body,
 * sleep and relationship-content.
 */
const notInPregnancy = ['cycle-effects', 'period-view', 'discharge'];

export const isTaskOf = (mode: ExperienceMode, id: string): boolean =>
  mode !== 'pregnancy' || !notInPregnancy.includes(id);

export const profileTasksForMode = (mode: ExperienceMode = 'cycle'): ProfileTask[] =>
  profileTasks.filter(({ id }) => isTaskOf(mode, id));

export function taskById(id: string): ProfileTask | undefined {
  // The first match wins and the profile's own tasks come first, so a setup step with the same id
  // would be unreachable.
  return allAnswerable.find((task) => task.id === id);
}

export function fieldKey(taskId: string, position: number): string {
  return `${taskId}.${position}`;
}

export function isTaskDone(task: ProfileTask, answers: ProfileAnswers): boolean {
  // A missing key and an empty list both count as unanswered. A wheel gets no exception here, so a
  // body form that was never saved is not done although it shows numbers.
  return task.fields.every(
    (field, position) => mayStayEmpty(field) || hasAnswer(answers, fieldKey(task.id, position)),
  );
}

/** A wheel always shows a value, so it never keeps her from saving. */
export function canSaveTask(task: ProfileTask, answers: ProfileAnswers): boolean {
  return task.fields.every(
    (field, position) =>
      field.kind === 'wheel' ||
      mayStayEmpty(field) ||
      hasAnswer(answers, fieldKey(task.id, position)),
  );
}

/** What saving the task stores: her edits, else what was stored, else what its wheels show. */
export function profileTaskPatch(
  task: ProfileTask,
  edits: ProfileAnswers,
  stored: ProfileAnswers,
): ProfileAnswers {
  const patch: ProfileAnswers = {};
  task.fields.forEach((field, position) => {
    const key = fieldKey(task.id, position);
    const shown = field.kind === 'wheel' ? [String(field.wheel.initial)] : undefined;
    // Only a missing key falls through to the next source. An empty list is an answer too, so a
    // field that she cleared stays cleared and does not return to its stored value.
    const answer = edits[key] ?? stored[key] ?? shown;
    // A choice that was neither edited nor stored has no answer, and its key is left out rather
    // than saved as skipped. The copy keeps the patch from sharing lists with the edits or the
    // stored answers.
    if (answer) patch[key] = [...answer];
  });
  return patch;
}

/**
 * Returns a list of one task or none, so that flatMap drops the pages that ask nothing in this
 * form. The step's optional flag is not passed on.
 */
function stepTask(step: OnboardingStep): ProfileTask[] {
  const { id, title, text, kind, choices, descriptions, multi, wheel } = step;
  const task = (field: TaskField) => [{ id, title, text, fields: [field] }];
  // A date step has neither wheel nor choices, so without this check it would yield no task.
  if (kind === 'date') return task({ kind });
  if (wheel) return task({ kind: 'wheel', wheel });
  return choices ? task({ kind: 'choices', choices, descriptions, multi }) : [];
}

function mayStayEmpty(field: TaskField): boolean {
  // Wheels and dates have no such flag and are never optional.
  return field.kind === 'choices' && field.optional === true;
}

function hasAnswer(answers: ProfileAnswers, key: string): boolean {
  return (answers[key]?.length ?? 0) > 0;
}
