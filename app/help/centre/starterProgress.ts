/*
 * Works out progress through the first steps from a mode and the tasks done, without any state of
 * its own. Each mode has its ordered list, and that order decides which step comes next.
 */
import type { ExperienceMode } from 'domain/experience';
import { features } from '@/core/features';
import type { GuideTask } from '@/guide/guideStore';

const titles: Record<GuideTask, string> = {
  'log-period': 'آخرین پریودت را ثبت کن',
  'log-symptoms': 'یک علامت یا یادداشت ثبت کن',
  'check-in': 'حال امروزت را ثبت کن',
  'open-calendar': 'تقویمت را ببین',
  'ask-assistant': 'یک سؤال از دستیار کلوا بپرس',
  'read-article': 'یک مطلب آموزشی بخوان',
  'set-reminder': 'یک یادآور تنظیم کن',
  'view-report': 'گزارشت را ببین',
};

const cycleSteps: GuideTask[] = [
  'log-period',
  'log-symptoms',
  'open-calendar',
  'ask-assistant',
  'read-article',
  'set-reminder',
];

const steps: Record<ExperienceMode, GuideTask[]> = {
  cycle: cycleSteps,
  ttc: cycleSteps,
  pregnancy: [
    'log-symptoms',
    'check-in',
    'ask-assistant',
    'read-article',
    'set-reminder',
    'view-report',
  ],
  perimenopause: [
    'log-symptoms',
    'check-in',
    'view-report',
    'ask-assistant',
    'read-article',
    'set-reminder',
  ],
};

/** How many of the first steps she has taken, and which comes next. */
export function starterProgress(mode: ExperienceMode, done: string[]) {
  // Left out before counting, so a switched-off assistant lowers the total from 6 to 5 and is
  // never the next step.
  const own = steps[mode].filter((task) => task !== 'ask-assistant' || features.assistant);
  // Tasks done outside this mode's list do not count: in pregnancy, log-period changes nothing.
  // When all are done, next is undefined.
  const open = own.filter((task) => !done.includes(task));
  const [next] = open;
  return { completed: own.length - open.length, total: own.length, next: next && titles[next] };
}
