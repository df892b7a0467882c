import { parseISODate } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import type { ExperienceMode } from 'domain/experience';
import { formatJalali } from 'domain/jalali';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { modesAsking } from '@/core/answers/stepOrder';
import {
  fieldKey,
  isTaskOf,
  type ProfileTask,
  type TaskField,
  taskById,
} from '@/core/answers/tasks';

type ProfileGroup = { title: string; rows: [taskId: string, label: string][] };

export const profileGroups: ProfileGroup[] = [
  {
    title: 'درباره تو',
    rows: [
      ['first-pregnancy', 'اولین بارداری'],
      ['birth-year', 'سال تولد'],
      ['body', 'قد و وزن'],
    ],
  },
  {
    title: 'چرخه تو',
    rows: [
      ['cycle-regular', 'نظم پریود'],
      ['last-period', 'آخرین پریود'],
      ['postpartum-status', 'پس از زایمان و شیردهی'],
      ['contraception', 'روش جلوگیری'],
      ['recent-contraception', 'قطع اخیر جلوگیری'],
      ['ttc-duration', 'مدت اقدام به بارداری'],
      ['perimenopause-symptoms', 'تغییرهای پیش‌یائسگی'],
      ['conditions', 'وضعیت‌های سلامت'],
    ],
  },
  {
    title: 'چرخه و زندگی روزمره',
    rows: [
      ['cycle-effects', 'اثر چرخه بر بدن'],
      ['sleep', 'خواب'],
      ['discharge', 'ترشحات'],
    ],
  },
  {
    title: 'آنچه می‌خواهی ببینی',
    rows: [
      ['goals', 'هدف‌ها'],
      ['interests', 'موضوع‌های موردعلاقه'],
      ['period-view', 'پریود برای تو'],
      ['relationship-content', 'محتوای رابطه'],
    ],
  },
];

const fits = (taskId: string, mode: ExperienceMode): boolean =>
  isTaskOf(mode, taskId) && (modesAsking(taskId)?.includes(mode) ?? true);

type ProfileRow = { label: string; task: ProfileTask };

/** The questions of a group that concern her mode. */
export const rowsOf = ({ rows }: ProfileGroup, mode: ExperienceMode): ProfileRow[] =>
  rows.flatMap(([id, label]) => {
    const task = fits(id, mode) && taskById(id);
    return task ? [{ label, task }] : [];
  });

function shownAnswer(field: TaskField, [first = '', ...others]: string[]): string {
  if (field.kind === 'date') {
    const day = parseISODate(first);
    return day ? formatJalali(day) : first;
  }
  if (field.kind === 'choices') return [first, ...others].join('، ');
  const unit = /\((.+?)\)/.exec(field.caption ?? '')?.[1];
  return toUiDigits(unit ? `${first} ${unit}` : first);
}

/** Her answers to a task in one line; nothing when she gave none. */
export function answerSummary(task: ProfileTask, answers: ProfileAnswers): string | undefined {
  const parts = task.fields.flatMap((field, position) => {
    const given = answers[fieldKey(task.id, position)];
    return given?.length ? [shownAnswer(field, given)] : [];
  });
  return parts.length > 0 ? parts.join('، ') : undefined;
}
