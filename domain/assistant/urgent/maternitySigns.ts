import type { Maternity } from './maternity';
import { sayings, without } from './sayings';
import { withoutKicks } from './signs';

const notPregnant = sayings(
  [
    'ضد بارداری|ضدبارداری|جلوگیری از بارداری|پیشگیری از بارداری|تست بارداری|اقدام به بارداری|قصد بارداری|برای بارداری|قبل از بارداری|پیش از بارداری',
    'M هفته + پیش|قبل|بعد|دیگه|عقب*|تاخیر*|طول*|گذشته*',
    'باردار|حامله + نیستم|نبودم|نشدم|نمی‌شم|بشم|شم|نشم',
  ],
  0,
);
const positiveTest = sayings([
  'بیبی چک*|بی‌بی چک*|تست بارداری*|آزمایش بارداری*|تستم|آزمایشم|بتام + مثبته|مثبت شد*|مثبت بود*',
]);
const sureToBePregnant = sayings([
  'باردارم|باردار هستم|حاملم|حامله هستم|جنینم|هفته N|N هفتم|N هفتمه|N هفته هستم|M هفته',
  'ماهمه|ماه پنجم|ماه ششم|ماه هفتم|ماه هشتم|ماه نهم|پا به ماه*',
]);
const hasGivenBirth = sayings(
  [
    'زایمان*|سزارین* + کردم|کرده*|شدم|شده*',
    'نوزادم|شیر می‌دم|شیرده*|فارغ شدم|وضع حمل کرد*',
    'بچم|پسرم|دخترم + روزشه|روزه|هفتشه|ماهشه',
    'زاییدم|زاییده*|زایمانم|سزارینم|بعد زایمان*|بعد از زایمان*|پس از زایمان*|بعد سزارین*|بعد از سزارین*|تازه زایمان*',
    'بچم|نوزادم|پسرم|دخترم + به دنیا اومد*|دنیا اومد*',
  ],
  2,
);
const child = 'بچه*|بچم*|جنین*|نی‌نی*|نینی*|پسرم|دخترم|لگد*';
const lessMovement = sayings([
  `${child} + تکون*|حرکت*|حرکات*|لگد*|وول* + نمی‌خوره|نمی‌زنه|نمی‌کنه|نخورده*|نزده*|نکرده*|نداره|نداشته*|نمی‌ده|کم|کمه|کمتر*|قطع*|حس نمی‌کنم|حس نکردم|نمی‌فهمم|عوض*|ضعیف*`,
  'تکونش|تکوناش|تکون‌هاش|حرکتش|حرکاتش + عجیب*|فرق*|کم|کمه|کمتر*|قطع*|نداره|ضعیف*|عوض*',
  'بچه*|جنین* + کم تحرک*|کم‌تحرک*|بی‌حرکت*|بی‌تحرک*',
  'لگد نمی‌زنه|لگد نزده*|تکون نمی‌خوره|تکون نخورده*',
]);
const onlyPregnant = sayings(['باردار*|حامله*|جنین*', 'کیسه آب*|کیسه آبم*|بند ناف*']);

const weekSaid = (words: string[]) => {
  const [, before, after] = / هفته (\d+) | (\d+) هفت(?:م|مه|ه) /.exec(` ${words.join(' ')} `) ?? [];
  const week = Number(before ?? after);
  return week >= 4 && week <= 42 ? week : undefined;
};

/** What is known of her after a message; what she says counts more than what was known before. */
export function maternityAfter(words: string[], known?: Maternity): Maternity | undefined {
  const said = without(words, notPregnant);
  const isPregnant = positiveTest(words) || sureToBePregnant(said);
  if (!isPregnant && hasGivenBirth(said)) return { stage: 'afterBirth' };
  if (isPregnant || onlyPregnant(said) || (!known && lessMovement(said)))
    return { stage: 'pregnant', week: weekSaid(said) ?? known?.week };
  return known;
}

const blood = 'خون|خونم|خونی|خونریزی*|خونابه*|لخته*';
const severe =
  'شدید*|وحشتناک*|خیلی|بدجور*|ناجور*|افتضاح*|غیرقابل*|امونم*|امانم*|طاقت*|تحمل*|می‌میرم|مردم|کشنده|زیاد*|بدی|خفن*|پاره*|می‌ترکه|داغون*|می‌پیچم';
const belly = 'پهلو*|شکم*|دلم|زیر دل*|رحم*|لگن*';
const bellyache = 'دلدرد*|دل‌دردم|شکم‌درد*|شکمدرد*|دل‌پیچه*';
const swollen = 'بزرگتر*|بزرگ‌تر*|کلفت*|ورم*|باد|بادکنک*|پف*|متورم*';

const emergency = sayings([
  `${blood} + خیلی|زیاد*|شدید*|فواره*|شرشر*|شیر آب|عالمه|کلی|سیل*|پر|بزرگ*`,
  `لخته*`,
  `${belly} + درد*|تیر* + ${severe}`,
  `${bellyache} + ${severe}`,
  'جفت* + کنده*|جدا شد*',
  'بچه داره میاد|بچم داره میاد|درد زایمان + بچه + میاد',
  'تب* + لرز*',
  'لرز شدید*|لرز دارم|می‌لرزم',
  'نمی‌تونم|جون ندارم|نا ندارم|توان ندارم|نمیشه + بلند شم|پاشم|پا شم|بلند بشم|راه برم|وایسم|سرپا*',
  'واژن*|لای پام|پایینم + بیرون زده*|زده بیرون|آویز*',
  'بند ناف* + بیرون*|اومد*|زده*|می‌بینم|دیدم|افتاد*|آویز*',
  'پای|دست|پاهای + بچه*|بچم|جنین* + بیرون*|اومده',
  'گیجم|گیج شدم|گیج و منگ*|منگم|هذیون*|هذیان*',
  'شکم* + ضربه*|لگد زد*|مشت*|کوبید*|خورد به',
  'زمین + خوردم|افتادم',
  'از پله*|از تخت|از صندلی|از بلندی + افتادم|پرت*',
  'تصادف کردم|تصادف کردیم',
]);

const goToHospital = sayings([
  'دوتا می‌بینم|دو تا می‌بینم|مات می‌بینم|محو می‌بینم|تیره می‌بینم|خوب نمی‌بین*|درست نمی‌بین*',
  'دیدم بده|دیدم ضعیف*|دیدم کم شده|بیناییم',
  'درد|دردم|دردی + شدید*|وحشتناک*|غیرقابل*',
  'تار|تاره|تاری|نقطه*|نور|نورانی*|مگس*|برق*|جرقه*|سیاهی*|ستاره* + می‌بین*|چشم*|چشام*|دید|دیدم|جلو*',
  `سردرد*|سرم + ${severe}|می‌ترکه|ترکید*|منفجر*|ول نمی‌کنه|خوب نمی‌شه|خوب نشد*|نمی‌ره|نرفت*|قطع نمی‌شه|آروم نمی‌شه|آروم نشد*|بهتر نمی‌شه|بهتر نشد*|نمی‌خوابه|روزه|همش|همیشه|مدام|دائم*|استامین*|مسکن*|قرص*`,
  `صورت*|دست*|پلک*|چشم*|چشام*|انگشت*|پا|پای|پام|پامو|پاهام|پاها*|مچ*|بدنم|ساق*|لبم + ${swollen}`,
  'زیر دنده*|زیر دندم + می‌سوزه|فشار*',
  'دنده*|دندم|سر دلم|سر معده*|بالای شکم*|معدم + درد*|تیر*',
  'ساق*|پشت پام + درد*|قرمز*|داغ*',
  'کیسه آب*|کیسه آبم*|کیسم پاره*|آبریزش*|نشتی*',
  'آب|آبکی*|مایع* + ازم|از من|واژن*|میره|میاد|می‌ریزه|ریخت*|رفت|اومد*|خارج*|نشت*',
  'ترشح* + آبکی*|قهوه*|صورتی|قرمز*',
  'تهوع*|استفراغ* + بند نمیاد|قطع نمی‌شه|شدید*',
  'آب|آبم + نگه دارم|نگه نمی‌دار*',
  'حسش نمی‌کنم|حسش نکردم',
  'تو شکمم|توی شکمم + نمی‌کنه|نمی‌خوره|نمی‌چرخه|ساکته',
  'زردی گرفتم|زردی دارم|چشم زرد*|چشام زرد*|پوستم زرد*',
  'ادرار*|جیش* + نکردم|نمیاد|بند',
  'همش خیسم|خیس + شدم|می‌شم|شورت*|لباس*|زیرم',
  blood,
  'لک|لکه*|لک‌بینی*|لکبینی*|لکهبینی*',
  'تب|تبم|تب‌دار*|تبدار*|تب‌لرز',
  'آب|آبم|آبو|هیچی|هیچ‌چی|هیچ چی|همه چی*|هرچی|هرچه|هر چی + بالا میارم|میارم بالا|بالا می‌ارم|استفراغ*|پس می‌زن*|نمی‌مونه|برمی‌گرد*|بالا آوردم|نمی‌تونم بخورم',
]);
const bellyPain = sayings([bellyache, 'درد پریود*|دردای پریود*', `${belly} + درد*`]);
const labour = sayings([
  'درد*|انقباض* + منظم*|دقیقه*|مرتب*|هی|پشت هم|پشت سر هم',
  'شکم*|رحم*|دلم|کمرم + سفت*|سنگ|منقبض*',
  'انقباض*',
  'می‌گیره + ول می‌کنه',
  'زیر شکم*|لگن*|پایین + فشار*',
]);
const afterBirthOnly = sayings([
  'ترشح* + بدبو*|بوی|بو|بوش',
  'بخیه*|سزارین*|سزارینم|زخم*|برش* + چرک*|عفونت*|بوی|بو',
]);

const soreBreast = sayings(['سینه* + سفت*|قرمز*|داغ*|توده*']);

const pressure = sayings(['فشارم|فشار + بالا*|زیاد*|رفته*|N|روی']);
const slightHeadache = sayings(['سردرد*', 'سر|سرم + درد*']);
const seeDoctor = sayings([
  'جیش*|ادرار*|دستشویی*|شاش* + می‌سوزه|سوزش*|درد*|می‌سوزم|سوخت*',
  'سوزش ادرار*',
  'دست*|پا*|کف + می‌خاره|خارش*',
  'بخیه* + قرمز*|داغ*|باز*',
]);

/** Spotting of which she says that nothing hurts. */
const painlessSpotting = sayings([
  'لک|لکه*|لکبینی*|لکهبینی*|ترشح قهوه*|ترشح صورتی + درد ندارم|دردی ندارم|درد هم ندارم|دردم ندارم|درد نداشتم|درد نداره|بدون درد*|بی‌درد*',
]);
const slight = sayings(['کمی|کم|یه‌کم|یکم|خفیف*|یه ذره|یه‌ذره|گاهی']);

export type MaternityStep = 'emergency' | 'hospital' | 'pressure' | 'headache' | 'doctor';

/** How quickly a sign in pregnancy or after a birth has to be seen. */
export function maternityStep(
  words: string[],
  { stage, week }: Maternity,
): MaternityStep | undefined {
  const isEarly = stage === 'pregnant' && week !== undefined && week < 20;
  if (isEarly && painlessSpotting(words)) {
    const rest = maternityStep(without(words, painlessSpotting), { stage, week });
    return rest === 'emergency' || rest === 'hospital' ? rest : 'doctor';
  }
  if (emergency(withoutKicks(words))) return 'emergency';
  if (stage === 'pregnant' && lessMovement(words)) return 'hospital';
  if (stage === 'afterBirth' && afterBirthOnly(words)) return 'hospital';
  const isTerm = stage === 'afterBirth' || (week !== undefined && week >= 37);
  if (goToHospital(words) || (!isTerm && labour(words))) return 'hospital';
  if (bellyPain(words)) return slight(words) ? 'doctor' : 'hospital';
  if (pressure(words)) return 'pressure';
  if (slightHeadache(words)) return 'headache';
  if (stage === 'afterBirth' && soreBreast(words)) return 'doctor';
  return seeDoctor(words) ? 'doctor' : undefined;
}
