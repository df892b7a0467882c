/*
 * Describes what each page of the setup says and which kind of answer it takes. The order and the
 * modes come from stepOrder.ts, the choices from answerLabels, and the two meet in steps, which
 * gives each id its page. The health profile builds its forms from the same list, so a change of
 * title, choices or wheel here shows there too. Pages without choices, wheel or date, such as
 * review and ready, yield no form there.
 */
import { earliestBirthYear } from 'domain/answers';
import type { ExperienceMode } from 'domain/experience';
import { answerLabels } from './labels';
import { type StepId, stepIds } from './stepOrder';

/**
 * The range of a number picker and the value it shows before she touches it; initial must lie
 * between min and max. It is more than a starting position: saving a form of the health profile
 * with an untouched wheel stores it. The cycle length, for example, runs from 1 to 90 and is saved
 * as 28 if she leaves it alone.
 */
export type Wheel = { min: number; max: number; initial: number };

/** One page of the setup. Its answer is kept under its id and the field's position: "goals.0". */
export type OnboardingStep = {
  /**
   * Also serves as the id of the form in the health profile, so it must differ from the ids of the
   * tasks that tasks.ts defines itself. Renaming it changes the key of the answer, and answers
   * kept under the old key are no longer found without a step like withCurrentKeys.
   */
  id: StepId;
  /**
   * Used again as the title of the form in the health profile, so it should make sense outside the
   * setup.
   */
  title: string;
  /**
   * Goes along to the health profile like the title. For "experience-intro" this is the wording
   * for cycle and perimenopause, while ttc and pregnancy have their own in introductions.
   */
  text: string;
  /** Absent: a list when the step has choices, else a page to read. */
  kind?: 'grid' | 'picker' | 'date' | 'pregnancy' | 'review';
  /**
   * The labels themselves, in the order of answerLabels. The chosen text is what the phone keeps,
   * so a choice written here by hand would have no code for the account.
   */
  choices?: string[];
  /** A sentence under a choice, by its label. */
  descriptions?: Record<string, string>;
  /**
   * More than one choice may be picked, as with goals, symptoms, conditions and interests.
   */
  multi?: boolean;
  /**
   * The question may be passed over in the setup. The health profile does not take this flag over:
   * there a skipped question has an empty list and its form counts as not done.
   */
  optional?: boolean;
  /** May be answered with "I don't know". */
  unknown?: boolean;
  /**
   * Set together with the kind "picker". The health profile goes by the presence of the wheel and
   * not by the kind, so a picker without one would get no form there.
   */
  wheel?: Wheel;
  /**
   * Set for "cycle-phase" alone, the page that shows an estimate of today instead of asking
   * something.
   */
  reveal?: 'phase';
  /**
   * Set on the four reminder pages, whose choice to turn the reminder on leads to notifications on
   * this phone.
   */
  requestPermission?: 'notifications';
};

/**
 * Stands under both postpartum and breastfeeding. It promises that neither period nor fertile days
 * are estimated, so it must change along with the prediction if that ever treats the two
 * differently.
 */
const noEstimate =
  'در این دوران، پریود و روزهای باروری را تخمین نمی‌زنیم. ثبت علائم و مرور تاریخچه در دسترس است.';
/**
 * Stands under the four hormonal choices. A method added to hormonalMethods appears among the
 * choices by itself, but it has no sentence until it gets an entry in the descriptions of the
 * contraception page.
 */
const hormonalMethod =
  'با روش هورمونی، چرخه را پیش‌بینی نمی‌کنیم. ثبت علائم و مرور تاریخچه در دسترس است.';
/**
 * For the copper IUD and the condom, which leave the prediction running.
 */
const otherMethod = 'این روش هورمونی نیست و پیش‌بینی چرخه را متوقف نمی‌کند.';
/**
 * For the answer "none", both to the postpartum question and to contraception: it rules nothing
 * out, so the estimates rest on her other answers and entries.
 */
const fromTheRest = 'تخمین‌ها از پاسخ‌های دیگر و ثبت‌های خودت به دست می‌آیند.';

/**
 * The Record type demands a page for every step id, so a step added to stepOrder.ts does not
 * compile until it is described here. The order of these entries has no effect, because steps
 * follows stepIds. Descriptions are keyed through answerLabels, so they follow a label when its
 * wording changes; two choices of one page must not share a text, or they would share a sentence
 * as well.
 */
const pages: Record<StepId, Omit<OnboardingStep, 'id'>> = {
  'self-use': {
    title: 'کلوا را برای خودت استفاده می‌کنی؟',
    text: 'می‌خواهی روزهای خودت را ثبت کنی یا همراه کس دیگری باشی؟ برای همراهی، با حساب خودت وارد می‌شوی و کد دعوت را می‌نویسی.',
    choices: Object.values(answerLabels.selfUse),
  },
  goals: {
    title: 'هدفت از کلوا چیست؟',
    text: 'یک هدف اصلی انتخاب کن. علاقه‌ها اختیاری‌اند.',
    kind: 'grid',
    choices: Object.values(answerLabels.goals),
    multi: true,
  },
  'birth-year': {
    title: 'چه سالی به دنیا آمدی؟',
    text: 'سال تولدت را در تقویم شمسی انتخاب کن. کلوا برای 13 سال به بالا طراحی شده است.',
    kind: 'picker',
    wheel: { min: earliestBirthYear, max: 1392, initial: 1380 },
  },
  'experience-intro': {
    title: 'چرخه‌ات را با ثبت‌های خودت مرور کن',
    text: 'تاریخ پریودها و علائم روزانه، روند چرخه‌ات را روشن‌تر می‌کنند. پاسخ‌هایت در حسابت ذخیره می‌شوند و بعداً می‌توانی ویرایششان کنی.',
  },
  'postpartum-status': {
    title: 'در دوران پس از زایمان یا شیردهی هستی؟',
    text: 'وضعیت این روزهایت را انتخاب کن. این پاسخ اختیاری است و بعداً در پروفایل سلامت می‌توانی عوضش کنی.',
    choices: Object.values(answerLabels.postpartumStatus),
    descriptions: {
      [answerLabels.postpartumStatus.postpartum]: noEstimate,
      [answerLabels.postpartumStatus.breastfeeding]: noEstimate,
      [answerLabels.postpartumStatus.none]: fromTheRest,
      [answerLabels.postpartumStatus.undisclosed]:
        'این وضعیت نامشخص می‌ماند. هر وقت خواستی، پاسخت را در پروفایل سلامت عوض کن.',
    },
    optional: true,
  },
  'cycle-regular': {
    title: 'پریودهایت معمولاً منظم‌اند؟',
    text: 'یعنی فاصله شروع پریودها تقریباً مشابه است.',
    choices: Object.values(answerLabels.cycleRegularity),
    descriptions: {
      [answerLabels.cycleRegularity.regular]:
        'پریود بعدی را از روی همین فاصله‌های مشابه تخمین می‌زنیم.',
      [answerLabels.cycleRegularity.irregular]:
        'چرخهٔ نامنظم را هم می‌توانی پیگیری کنی. تخمین‌ها محتاطانه‌ترند و بیشتر به ثبت‌های خودت تکیه می‌کنند.',
      [answerLabels.cycleRegularity.unknown]:
        'لازم نیست الان بدانی. بعد از ثبت چند پریود، فاصله‌ها را در گزارش می‌بینی.',
    },
  },
  'last-period': {
    title: 'آخرین پریودت چه زمانی شروع شد؟',
    text: 'روز شروع خون‌ریزی پریود را انتخاب کن. اگر یادت نیست، می‌توانی بعداً ثبتش کنی.',
    kind: 'date',
    unknown: true,
  },
  'pregnancy-dating': {
    title: 'زمان بارداری را چطور ثبت کنیم؟',
    text: 'اطلاعاتی را که داری انتخاب کن. اگر پزشک زمان بارداری‌ات را مشخص کرده، همان را ثبت کن.',
    kind: 'pregnancy',
  },
  'first-pregnancy': {
    title: 'این اولین بارداری توست؟',
    text: 'این پاسخ اختیاری است و در خلاصهٔ بارداری‌ات می‌ماند.',
    choices: Object.values(answerLabels.firstPregnancy),
    optional: true,
  },
  'period-length': {
    title: 'پریودت معمولاً چند روز طول می‌کشد؟',
    text: 'تعداد روزهایی را که معمولاً خون‌ریزی داری انتخاب کن. اگر نمی‌دانی، لازم نیست حدس بزنی.',
    kind: 'picker',
    wheel: { min: 1, max: 30, initial: 5 },
    unknown: true,
  },
  'cycle-length': {
    title: 'چرخه‌ات معمولاً چند روز طول می‌کشد؟',
    text: 'طول چرخه یعنی فاصلهٔ روز اول یک پریود تا روز اول پریود بعدی. اگر نمی‌دانی، لازم نیست حدس بزنی.',
    kind: 'picker',
    wheel: { min: 1, max: 90, initial: 28 },
    unknown: true,
  },
  contraception: {
    title: 'از چه روش جلوگیری استفاده می‌کنی؟',
    text: 'روش‌های هورمونی ممکن است الگوی طبیعی چرخه را تغییر بدهند؛ برای همین، روش جلوگیری‌ات روی پیش‌بینی اثر دارد.',
    choices: Object.values(answerLabels.contraception),
    descriptions: {
      [answerLabels.contraception.none]: fromTheRest,
      [answerLabels.contraception.combined]: hormonalMethod,
      [answerLabels.contraception.progestin]: hormonalMethod,
      [answerLabels.contraception.implant_injection]: hormonalMethod,
      [answerLabels.contraception.hormonal_iud]: hormonalMethod,
      [answerLabels.contraception.copper_iud]: otherMethod,
      [answerLabels.contraception.condom]: otherMethod,
      [answerLabels.contraception.undisclosed]:
        'پیش‌بینی را مثل وقتی می‌سازیم که روش هورمونی نداری. هر وقت خواستی، پاسخت را در پروفایل سلامت عوض کن.',
    },
    optional: true,
  },
  'recent-contraception': {
    title: 'در چند ماه اخیر روش جلوگیری را کنار گذاشته‌ای؟',
    text: 'بعد از قطع روش‌های هورمونی، الگوی چرخه ممکن است مدتی تغییر کند.',
    choices: Object.values(answerLabels.stoppedContraception),
    optional: true,
  },
  'ttc-duration': {
    title: 'چند وقت است برای بارداری اقدام می‌کنی؟',
    text: 'این پاسخ را بعداً از پروفایل سلامت هم می‌توانی عوض کنی.',
    choices: Object.values(answerLabels.conceiveDuration),
    optional: true,
  },
  'perimenopause-symptoms': {
    title: 'این روزها کدام تغییرها را در خودت می‌بینی؟',
    text: 'هر موردی را که دیده‌ای انتخاب کن. این مرحله اختیاری است.',
    choices: Object.values(answerLabels.perimenopauseSymptoms),
    multi: true,
    optional: true,
  },
  conditions: {
    title: 'کدام وضعیت سلامت را تجربه کرده‌ای؟',
    text: 'بعضی از این‌ها روی نظم چرخه اثر می‌گذارند. هر موردی را که تجربه کرده‌ای انتخاب کن. این مرحله اختیاری است.',
    choices: Object.values(answerLabels.conditions),
    multi: true,
    optional: true,
  },
  interests: {
    title: 'دوست داری دربارهٔ چه چیزهایی بخوانی؟',
    text: 'موضوع‌های موردعلاقه‌ات را انتخاب کن. این مرحله اختیاری است.',
    choices: Object.values(answerLabels.interests),
    multi: true,
    optional: true,
  },
  review: {
    title: 'اطلاعاتت را مرور کن',
    text: 'هر مورد را می‌توانی همین‌جا اصلاح کنی. تخمین‌ها بر اساس اطلاعات ثبت‌شده‌اند.',
    kind: 'review',
  },
  'cycle-phase': {
    title: 'برآورد وضعیت امروز',
    text: 'این وضعیت بر اساس اطلاعات ثبت‌شده است و ممکن است با وضعیت واقعی فرق کند.',
    reveal: 'phase',
  },
  'period-reminder': {
    title: 'زمان تخمینی پریود بعدی',
    text: 'اگر یادآوری را روشن کنی، روز تخمینی شروع پریود روی همین گوشی اعلان می‌گیری. ساعتش را بعداً از یادآورها عوض کن.',
    choices: Object.values(answerLabels.periodReminder),
    requestPermission: 'notifications',
  },
  'fertile-reminder': {
    title: 'پنجره باروری تخمینی',
    text: 'اگر یادآوری را روشن کنی، روز شروع پنجره باروری تخمینی روی همین گوشی اعلان می‌گیری. ساعتش را بعداً از یادآورها عوض کن.',
    choices: Object.values(answerLabels.fertileReminder),
    requestPermission: 'notifications',
  },
  'check-in-reminder': {
    title: 'یادآوری روزانه برای ثبت علائم',
    text: 'در پیش‌یائسگی تاریخ پریود را تخمین نمی‌زنیم. اگر یادآوری را روشن کنی، هر روز برای ثبت حال و علائمت اعلان می‌گیری. ساعتش را بعداً از یادآورها عوض کن.',
    choices: Object.values(answerLabels.checkInReminder),
    requestPermission: 'notifications',
  },
  'pregnancy-reminder': {
    title: 'هفته بارداری تخمینی آماده است',
    text: 'اگر یادآوری را روشن کنی، با شروع هر هفته تخمینی بارداری اعلان می‌گیری. ساعتش را بعداً از یادآورها عوض کن.',
    choices: Object.values(answerLabels.pregnancyReminder),
    requestPermission: 'notifications',
  },
  ready: {
    title: 'کلوا برای شروع آماده است',
    text: 'پرسش‌های اختیاری را هر زمان خواستی از تکمیل پروفایل پاسخ بده.',
  },
};

/** Every question and page of the setup, in the order of every mode. */
export const steps: OnboardingStep[] = stepIds.map((id) => ({ id, ...pages[id] }));

/** What "experience-intro" says in the modes that have an introduction of their own. */
export const introductions: Partial<Record<ExperienceMode, { title: string; text: string }>> = {
  ttc: {
    title: 'چرخه‌ات را برای اقدام بهتر بشناس',
    text: 'با ثبت تاریخ پریود، روزهای باروری تخمینی و مطالب مرتبط را می‌بینی. تخمین تقویمی، تخمک‌گذاری یا بارداری را تأیید نمی‌کند.',
  },
  pregnancy: {
    title: 'بارداری‌ات را هفته‌به‌هفته دنبال کن',
    text: 'زمان بارداری‌ات را با اطلاعاتی که داری ثبت کن تا مطالب متناسب با آن را ببینی. پاسخ‌هایت در حسابت ذخیره می‌شوند و بعداً می‌توانی ویرایششان کنی.',
  },
};
