import { assistantLimits } from 'domain/assistant';
import { normalizeAssistantText } from 'domain/assistant/text';
import { topicById } from 'domain/assistant/topics';
import type { UrgentAnswer } from 'domain/assistant/urgent/advice';
import { isAlarm } from 'domain/assistant/urgent/answer';
import { settledPhrases } from 'domain/assistant/urgent/settled';
import { isChoice, journeyReply } from './journeyReply';
import { action, type Conversation, guided, type Reply } from './reply';

const makeNote = 'یادداشت را آماده کن';
export const prepareNote = 'برای ویزیت یادداشت آماده کنیم';

const abilities = guided(
  'می‌توانم مسیر ثبت علائم و پریود را باز کنم، درباره امکانات کلوا توضیح بدهم و از گفته‌هایت یادداشت ویزیت بسازم. اطلاعات سلامت فقط با منابع مجاز در دسترس قرار می‌گیرد.',
  { suggestions: ['چطور علائمم را ثبت کنم؟', prepareNote, 'تنظیمات دستیار را باز کن'] },
);

/** What to answer to a phrase, as `normalizeAssistantText` writes it. The first that fits counts. */
const phrases: [RegExp, (conversation: Conversation) => Reply][] = [
  [
    /^(ثبت هایم چه می گویند[؟?]?|مرور ثبت ها|ثبت هایم را مرور کن|خلاصه ثبت هایم|علائم پرتکرارم)$/,
    () =>
      guided(
        'بازه را انتخاب کن تا خلاصه از ثبت‌های واقعی روی گوشی آماده شود. ثبت‌ها برای مدل فرستاده نمی‌شوند.',
        { actions: [action('records', 'مرور ثبت‌های من')] },
      ),
  ],
  [
    /^(سلام|سلام کلوا|درود|ممنون|مرسی)[!؟. ]*$/,
    ({ topic }) =>
      guided('از کجا شروع کنیم؟ می‌توانی پرسشت را بنویسی یا یکی از این موضوع‌ها را انتخاب کنی.', {
        suggestions: topicById(topic).prompts,
      }),
  ],
  [
    /^(چطور علائمم را ثبت کنم[؟?]?|می خواهم علائمم را ثبت کنم|ثبت علائم|علائمم را ثبت کن)$/,
    () =>
      guided(
        'فرم علائم را باز کن، روز و موارد موردنظر را انتخاب کن و بعد از بررسی «ذخیره» را بزن.',
        { actions: [action('symptoms', 'بازکردن ثبت علائم')] },
      ),
  ],
  [
    /^(می خواهم پریودم را ثبت کنم|ثبت پریود|پریودم را ثبت کن)$/,
    () =>
      guided(
        'روزهای موردنظر را در تقویم ثبت پریود انتخاب کن. تغییرها بعد از زدن «ذخیره» ثبت می‌شوند.',
        { actions: [action('period', 'بازکردن ثبت پریود')] },
      ),
  ],
  [
    /^(تقویمم را باز کن|تقویم|تقویم را باز کن)$/,
    () =>
      guided(
        'تقویم ثبت‌ها و پیش‌بینی‌های تخمینی را از اینجا باز کن. پیش‌بینی تقویمی ابزار جلوگیری از بارداری نیست.',
        { actions: [action('calendar', 'بازکردن تقویم')] },
      ),
  ],
  [
    /چه چیزی با همراهم( به اشتراک می رود[؟?]?)?|اشتراک.*همراه/,
    () =>
      guided(
        'در بخش همراه، اطلاعات قابل‌اشتراک را خودت انتخاب می‌کنی و می‌توانی دسترسی را قطع کنی. متن این گفت‌وگو و حافظه دستیار با همراه به اشتراک گذاشته نمی‌شوند.',
        { actions: [action('partner', 'بررسی دسترسی همراه')] },
      ),
  ],
  [
    /^(تنظیمات دستیار را باز کن|حافظه|حریم خصوصی|حافظه ام را اصلاح کنم)$/,
    () =>
      guided(
        'در تنظیمات دستیار می‌توانی نگه‌داری تاریخچه را انتخاب کنی، حافظه‌های قبلی را ببینی و حذف کنی یا گفت‌وگوها را پاک کنی.',
        { actions: [action('settings', 'تنظیمات و حافظه')] },
      ),
  ],
  // “What can I do about the pain?” is no question about the assistant.
  [
    /^(تو |کلوا )?چه کار(ی|هایی)( برا\S+)? (می ?توا?نی|بلدی|می ?کنی|انجام می ?ده?ی)( برا\S+)?( انجام بد\S+| ب?کنی)?[؟?!. ]*$|^کمک( \S+){0,2} برنامه[؟?!. ]*$/,
    () => abilities,
  ],
  [/^(برای ویزیت یادداشت آماده کنیم|یادداشت ویزیت|خلاصه کن|یادداشت را آماده کن)$/, visitNote],
];

const phraseIn = (text: string) => {
  const phrase = normalizeAssistantText(text);
  return phrases.find(([form]) => form.test(phrase));
};

/**
 * Whether a message is one that answers are written for, wherever she writes it. Where a phrase is
 * only a part of it, the rest may say more: «اشتراک با همراه را قطع کنم، ازش می‌ترسم».
 */
export function isForeseen(text: string): boolean {
  const phrase = normalizeAssistantText(text);
  return isChoice(text) || phraseIn(text)?.[0].exec(phrase)?.[0] === phrase;
}

/** The answers that are written in advance; not every question has one. */
export const scriptedReply = (text: string, conversation: Conversation): Reply | undefined =>
  journeyReply(text, conversation) ?? phraseIn(text)?.[1](conversation);

/** Where a note for a visit is being prepared, whatever else she writes belongs to it. */
export const keptForNote = guided(
  'این متن برای آماده‌کردن یادداشت ویزیت نگه داشته می‌شود؛ پاسخ یا ارزیابی پزشکی نیست. اگر به کمک فوری نیاز داری، منتظر آماده‌شدن یادداشت نمان و از خدمات فوریت‌های محل زندگی‌ات کمک بگیر. مورد دیگری را بنویس یا پیش‌نویس را آماده کن.',
  { suggestions: [makeNote] },
);

/** What leaves her the day doesn't interrupt a journey. */
export function besideStep(advice: Reply, text: string, conversation: Conversation): Reply {
  const step = journeyReply(text, conversation);
  if (!step) return advice;
  return { ...step, text: `${advice.text}\n\n${step.text}`, sources: advice.sources };
}

/** Goes on where an urgent answer had interrupted her, whose numbers she may need again. */
export function afterUrgentReply(
  text: string,
  { phones }: UrgentAnswer,
  conversation: Conversation,
): Reply {
  const numbers = phones.join(' یا ');
  const welcome = `خوب شد گفتی. اگر حالت عوض شد یا دوباره در خطر بودی، همان لحظه به ${numbers} زنگ بزن.`;
  const step = journeyReply(text, conversation);
  if (step) return { ...step, text: `${welcome}\n\n${step.text}` };
  return guided(`${welcome} هر وقت خواستی، ادامه بده.`, {
    suggestions: topicById(conversation.topic).prompts,
  });
}

const noteRequest = /برای ویزیت یادداشت|خلاصه کن|یادداشت را آماده کن|^یادداشت ویزیت$/;

/** The last ten, and whatever called for help: her doctor has to know of it. */
function visitNote({ messages }: Conversation): Reply {
  const points = messages
    .map(({ role, text }, index) => ({ role, text, isGrave: isAlarm(messages[index + 1]) }))
    .filter(({ role }) => role === 'user')
    .filter(({ text, isGrave }) => isGrave || !(noteRequest.test(text) || isSettling(text)))
    .filter(({ isGrave }, index, { length }) => isGrave || index >= length - 10);
  if (points.length === 0)
    return guided(
      'مواردی را که می‌خواهی در ویزیت مطرح کنی بنویس. بعد «یادداشت را آماده کن» را بزن. متن پیش از ذخیره قابل‌ویرایش است.',
      { suggestions: [makeNote] },
    );
  // Ten long messages can be more than a note may hold.
  while (noteOf(points).length > assistantLimits.document)
    points.splice(
      Math.max(
        0,
        points.findIndex(({ isGrave }) => !isGrave),
      ),
      1,
    );
  return guided(
    'یادداشت از گفته‌های همین گفت‌وگو آماده شد. متن را بررسی و اصلاح کن؛ فقط با تأیید تو ذخیره می‌شود.',
    { actions: [action('save_document', 'بررسی و ذخیره یادداشت', { text: noteOf(points) })] },
  );
}

const isSettling = (text: string) => settledPhrases.includes(text);

const noteOf = (points: { text: string }[]) =>
  [
    'یادداشت برای ویزیت',
    'گفته‌های ثبت‌شده در این گفت‌وگو:',
    ...points.map(({ text }) => `• ${text}`),
    'این یادداشت نقل گفته‌های کاربر است و تشخیص پزشکی نیست.',
  ].join('\n\n');
