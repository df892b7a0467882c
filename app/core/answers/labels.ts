/*
 * Holds the Persian text of every choice, keyed by answer field and by the code that the account
 * stores. The phone keeps the text and the account keeps the code, so this table ties the two
 * together. The setup pages and the health profile take their choices from it with Object.values,
 * so the order of the keys is the order on the screen. Code that compares answers, such as the
 * interest filter, does so by these exact texts.
 */
import type { AnswerField } from 'domain/answers';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { hormonalMethods } from 'domain/labels';

/**
 * Unwraps a list answer to its element type and leaves a single answer as it is, so fields with
 * one choice and with many can be described alike.
 */
type CodeOf<Answer> = Answer extends readonly (infer Code)[] ? Code : Answer;
/**
 * Fields may be absent, but a field that is present must name every code, so a code added to the
 * account's type fails to compile until it has a label here. The template string turns a boolean
 * into the keys "true" and "false", and Extract drops values such as numbers that have no fixed
 * set of labels.
 */
type CodeLabels = {
  [Field in AnswerField]?: Record<
    `${Extract<CodeOf<NonNullable<AccountAnswers[Field]>>, string | boolean>}`,
    string
  >;
};

/**
 * Spread into both goals and interests, so a topic reads the same in either question. The topics
 * about pregnancy and conception are added to interests alone and are therefore not offered as
 * goals.
 */
const interests = {
  wellbeing: 'سلامت و حال عمومی',
  weight: 'مدیریت وزن',
  relationship: 'بهبود رابطه',
  discharge: 'شناخت ترشحات',
  contraception: 'روش‌های جلوگیری',
  pcos: 'شناخت علائم PCOS',
  mood: 'مدیریت خلق و علائم',
  sleep: 'سلامت خواب',
  orgasm: 'آموزش ارگاسم',
};

/**
 * Shared by the four reminder questions. The accepting choice stands first because it is offered
 * first.
 */
const reminder = { true: 'فعال‌کردن یادآوری', false: 'فعلاً نه' };

/**
 * What each stored code of an answer is called, in the order in which the choices are offered. On the
 * phone the label itself is the answer.
 */
export const answerLabels = {
  selfUse: { self: 'بله، برای خودم', partner: 'نه، کد همراه دارم' },
  goals: {
    track_cycle: 'پیگیری پریود',
    conceive: 'اقدام به بارداری',
    track_pregnancy: 'پیگیری بارداری',
    perimenopause: 'پیش‌یائسگی',
    ...interests,
  },
  firstPregnancy: { yes: 'بله', no: 'نه', undisclosed: 'ترجیح می‌دهم نگویم' },
  postpartumStatus: {
    postpartum: 'پس از زایمان هستم و شیر نمی‌دهم',
    breastfeeding: 'در حال شیردهی هستم',
    none: 'هیچ‌کدام',
    undisclosed: 'ترجیح می‌دهم نگویم',
  },
  interests: {
    ...interests,
    fetal_development: 'رشد جنین',
    pregnancy_changes: 'تغییرات بدن در بارداری',
    birth_preparation: 'آمادگی برای زایمان',
    conception_preparation: 'آمادگی برای بارداری',
  },
  cycleRegularity: { regular: 'بله', irregular: 'نه', unknown: 'نمی‌دانم' },
  contraception: {
    none: 'هیچ‌کدام',
    ...hormonalMethods,
    copper_iud: 'IUD مسی',
    condom: 'کاندوم',
    undisclosed: 'ترجیح می‌دهم نگویم',
  },
  stoppedContraception: {
    none: 'نه، روشی را کنار نگذاشته‌ام',
    hormonal: 'بله، روش هورمونی',
    non_hormonal: 'بله، روش غیرهورمونی',
    undisclosed: 'ترجیح می‌دهم نگویم',
  },
  conceiveDuration: {
    just_started: 'تازه شروع کرده‌ام',
    under_six_months: 'کمتر از 6 ماه',
    six_to_twelve_months: '6 تا 12 ماه',
    over_twelve_months: 'بیشتر از 12 ماه',
  },
  perimenopauseSymptoms: {
    hot_flashes: 'گرگرفتگی',
    night_sweats: 'تعریق شبانه',
    sleep: 'بی‌خوابی یا خواب بریده‌بریده',
    mood: 'تغییر خلق',
    irregular_timing: 'فاصله نامنظم پریودها',
    bleeding_change: 'تغییر شدت خون‌ریزی',
    none: 'هیچ‌کدام',
  },
  conditions: {
    yeast: 'عفونت قارچی',
    uti: 'عفونت ادراری',
    bacterial_vaginosis: 'واژینوز باکتریایی',
    pcos: 'PCOS',
    endometriosis: 'اندومتریوز',
    fibroids: 'فیبروم',
    unknown: 'مطمئن نیستم',
    none: 'هیچ‌کدام',
  },
  periodReminder: reminder,
  fertileReminder: reminder,
  checkInReminder: reminder,
  pregnancyReminder: reminder,
  cycleEffects: {
    sleep: 'خواب',
    skin: 'پوست',
    energy: 'انرژی و فعالیت',
    appetite: 'تغذیه و اشتها',
    mood: 'خلق و سلامت روان',
    none: 'هیچ‌کدام',
  },
  moodEffects: {
    mood_swings: 'نوسان خلق',
    anxiety: 'اضطراب',
    fatigue: 'خستگی',
    irritability: 'زودرنجی',
    low_mood: 'خلق پایین',
    pmdd: 'PMDD',
  },
  sleepGoals: {
    earlier: 'زودتر خوابیدن',
    continuous: 'خواب پیوسته شبانه',
    refreshed: 'سرحال بیدارشدن',
    quality: 'کیفیت کلی خواب',
    routine: 'ساخت روتین بهتر',
  },
  sleepDuration: {
    under_six: 'کمتر از 6 ساعت',
    six_seven: '6 تا 7 ساعت',
    seven_nine: '7 تا 9 ساعت',
    nine_ten: '9 تا 10 ساعت',
    over_ten: 'بیشتر از 10 ساعت',
  },
  periodFeeling: {
    mixed: 'رابطه عشق و نفرت دارم',
    embarrassed: 'خجالت‌زده می‌شوم',
    dislike: 'دوستش ندارم',
    curious: 'می‌خواهم بهتر بفهممش',
    comfortable: 'با هم دوست شده‌ایم',
  },
  periodKnowledge: {
    expert: 'تقریباً متخصصم!',
    some: 'چیزهایی می‌دانم ولی جای یادگیری هست',
    little: 'اطلاعات کمی دارم',
    none: 'پریود دقیقاً چیست؟',
  },
  dischargeAwareness: { true: 'بله', false: 'نه' },
  relationshipContent: { true: 'بله، نمایش بده', false: 'نه، رد کن' },
} satisfies CodeLabels;
