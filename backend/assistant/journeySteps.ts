import type { AssistantAction } from 'domain/api/assistant';
import { type AssistantJourney, journeyPrompt } from 'domain/assistant/journeys';
import { action } from './reply';

export const endJourney = 'پایان گفت‌وگو';
const nothingToAdd = 'فعلاً چیزی ندارم';
const reviewRecords = 'مرور ثبت‌هایم';
const prepareVisit = 'آماده‌شدن برای ویزیت';
const lastCycle = 'چرخهٔ کامل قبلی';

type Step = {
  text: string;
  choices: string[];
  actions?: AssistantAction[];
  /** She answers in her own words instead of by a choice. */
  isOpen?: true;
  /** What calls for help at this step is written down with her answers. */
  isNote?: true;
  /** Related reading belongs under the text. */
  isReading?: true;
};

/** Where a journey stands after these answers; a choice is among them by its exact label. */
export function journeyStep(journey: AssistantJourney, answers: string[]): Step {
  switch (journey.id) {
    case 'visit-notes':
      return visitNotes(answers);
    case 'cycle-review':
      return cycleReview(answers);
    case 'symptom-log':
      return symptomLog(answers);
    case 'app-guide':
      return appGuide(answers);
    default:
      return reading(journey, answers);
  }
}

function visitNotes([subject, questions, ...added]: string[]): Step {
  if (subject === undefined)
    return {
      text: 'چه موضوعی را می‌خواهی با پزشک مطرح کنی؟ فقط گفته‌های خودت در یادداشت می‌آیند.',
      choices: [nothingToAdd],
      isOpen: true,
    };
  if (questions === undefined)
    return {
      text: 'چه سؤال‌هایی می‌خواهی بپرسی؟ می‌توانی چند سؤال را در یک پیام بنویسی.',
      choices: [nothingToAdd],
      isOpen: true,
    };
  const written = (...answers: string[]) =>
    answers.filter((answer) => answer !== nothingToAdd).join('\n') || 'چیزی نوشته نشده است.';
  const note = [
    'یادداشت برای ویزیت',
    `موضوع ویزیت:\n${written(subject)}`,
    `سؤال‌ها:\n${written(questions, ...added)}`,
    'این متن گفته‌های کاربر است و تشخیص پزشکی نیست.',
  ];
  return {
    text: 'پیش‌نویس آماده است. قبل از ذخیره، متن را بررسی و ویرایش کن. ذخیره‌کردن با انتخاب خودت انجام می‌شود.',
    choices: [endJourney],
    isNote: true,
    actions: [action('save_document', 'بررسی یادداشت ویزیت', { text: note.join('\n\n') })],
  };
}

function cycleReview([range]: string[]): Step {
  if (range === undefined)
    return {
      text: 'کدام بازه را با هم مرور کنیم؟ فقط از روزهایی که ثبت کرده‌ای استفاده می‌شود.',
      choices: [lastCycle, '30 روز اخیر'],
    };
  return {
    text: 'خلاصه را باز کن تا روزهای ثبت‌شده، علائم و پوشش ثبت‌ها را ببینی. روز بدون ثبت به معنی روز بدون علامت نیست.',
    choices: [endJourney],
    actions: [
      action(
        'records',
        'نمایش خلاصهٔ ثبت‌ها',
        range === lastCycle ? { recordRange: 'last-cycle' } : {},
      ),
      action('calendar', 'دیدن تقویم'),
    ],
  };
}

function symptomLog([wish, goOn]: string[]): Step {
  if (wish === undefined)
    return {
      text: 'می‌خواهی ثبت تازه‌ای انجام بدهی یا ثبت‌های قبلی را ببینی؟',
      choices: ['ثبت علامت', reviewRecords],
    };
  if (goOn !== undefined)
    return {
      text: 'اگر می‌خواهی دربارهٔ ثبت‌هایت با پزشک صحبت کنی، می‌توانی یادداشت آماده کنی.',
      choices: [endJourney],
      actions: [action('records', 'مرور ثبت‌ها و آماده‌کردن یادداشت')],
    };
  if (wish === reviewRecords)
    return {
      text: 'در مرور ثبت‌ها، بازه را انتخاب کن و خلاصه را ببین.',
      choices: ['ادامه'],
      actions: [action('records', 'مرور ثبت‌های من')],
    };
  return {
    text: 'فرم علائم را باز کن، روز را بررسی کن و علائم موردنظرت را انتخاب کن. تغییرها پس از زدن «ذخیره» ثبت می‌شوند.',
    choices: ['ادامه'],
    actions: [action('symptoms', 'بازکردن ثبت علائم')],
  };
}

const appPlaces: Record<string, AssistantAction> = {
  'ثبت پریود': action('period', 'بازکردن ثبت پریود'),
  'ثبت علائم': action('symptoms', 'بازکردن ثبت علائم'),
  'تنظیمات دستیار': action('settings', 'تنظیمات و حریم خصوصی'),
};

function appGuide([place]: string[]): Step {
  if (place === undefined)
    return { text: 'کدام بخش کلوا را می‌خواهی باز کنی؟', choices: Object.keys(appPlaces) };
  const open = appPlaces[place];
  return {
    text: 'از دکمهٔ زیر وارد بخش مربوط شو. بعد از برگشت می‌توانی گفت‌وگو را تمام کنی.',
    choices: [endJourney],
    actions: open && [open],
  };
}

function reading({ title }: AssistantJourney, [wish]: string[]): Step {
  switch (wish) {
    case undefined:
      return {
        text: `در گفت‌وگوی «${title}» از کجا شروع کنیم؟ این گفت‌وگو برای آموزش و مرور اطلاعات است.`,
        choices: ['مطالعهٔ مرتبط', reviewRecords, prepareVisit],
      };
    case reviewRecords:
      return {
        text: 'خلاصهٔ ثبت‌های خودت را ببین. این خلاصه علت علائم را تعیین نمی‌کند.',
        choices: [endJourney],
        actions: [action('records', 'مرور ثبت‌های من')],
      };
    case prepareVisit:
      return {
        text: 'برای مرتب‌کردن موضوع و سؤال‌هایت، گفت‌وگوی یادداشت ویزیت را شروع کن.',
        choices: [journeyPrompt('visit-notes'), endJourney],
      };
    default:
      return {
        text: 'مطلب مرتبط را همراه با منبع بخوان. می‌توانی مقالهٔ کامل را باز کنی یا گفت‌وگو را تمام کنی.',
        choices: [endJourney],
        isReading: true,
      };
  }
}
