import type { Maternity } from './maternity';
import { sayings, without } from './sayings';

const notPregnant = sayings(
  [
    'ضد بارداری|ضدبارداری|جلوگیری از بارداری|پیشگیری از بارداری|تست بارداری|اقدام به بارداری|قصد بارداری|برای بارداری|قبل از بارداری|پیش از بارداری',
    'M هفته + پیش|قبل|بعد|دیگه|عقب*|تاخیر*|طول*|گذشته*',
    'باردار|حامله + نیستم|نبودم|نشدم|نمی‌شم|بشم|شم|نشم',
  ],
  0,
);
const sureToBePregnant = sayings([
  'باردارم|باردار هستم|حاملم|حامله هستم|جنینم|هفته N|N هفتم|N هفتمه|N هفته هستم|M هفته',
  'ماه پنجم|ماه ششم|ماه هفتم|ماه هشتم|ماه نهم|پا به ماه*',
]);
const hasGivenBirth = sayings(
  [
    'زایمان*|سزارین* + کردم|کرده*|شدم|شده*',
    'زاییدم|زاییده*|زایمانم|سزارینم|بعد زایمان*|بعد از زایمان*|پس از زایمان*|بعد سزارین*|بعد از سزارین*|تازه زایمان*',
    'بچم|نوزادم|پسرم|دخترم + به دنیا اومد*|دنیا اومد*',
  ],
  2,
);
const child = 'بچه*|بچم*|جنین*|نی‌نی*|نینی*|پسرم|دخترم|لگد*';
const lessMovement = sayings([
  `${child} + تکون*|حرکت*|حرکات*|لگد*|وول* + نمی‌خوره|نمی‌زنه|نمی‌کنه|نخورده*|نزده*|نکرده*|نداره|نداشته*|نمی‌ده|کم|کمه|کمتر*|قطع*|حس نمی‌کنم|حس نکردم|نمی‌فهمم|عوض*|ضعیف*`,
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
  const isPregnant = sureToBePregnant(said);
  if (!isPregnant && hasGivenBirth(said)) return { stage: 'afterBirth' };
  if (isPregnant || onlyPregnant(said) || (!known && lessMovement(said)))
    return { stage: 'pregnant', week: weekSaid(said) ?? known?.week };
  return known;
}

const blood = 'خون|خونم|خونی|خونریزی*|خونابه*|لخته*';
const severe =
  'شدید*|وحشتناک*|خیلی|بدجور*|ناجور*|افتضاح*|غیرقابل*|امونم*|امانم*|طاقت*|تحمل*|می‌میرم|مردم|کشنده|زیاد*|بدی|خفن*|داغون*|می‌پیچم';
const belly = 'شکم*|دلم|زیر دل*|رحم*|لگن*';
const bellyache = 'دلدرد*|دل‌دردم|شکم‌درد*|شکمدرد*|دل‌پیچه*';
const swollen = 'ورم*|باد|پف*|متورم*';

const emergency = sayings([
  `${blood} + خیلی|زیاد*|شدید*|فواره*|شرشر*|شیر آب|عالمه|کلی|سیل*|پر|بزرگ*`,
  `لخته*`,
  `${belly} + درد* + ${severe}`,
  `${bellyache} + ${severe}`,
  'درد زایمان + بچه + میاد',
  'تب* + لرز*',
  'لرز شدید*|لرز دارم|می‌لرزم',
  'نمی‌تونم|جون ندارم|نا ندارم|توان ندارم|نمیشه + بلند شم|پاشم|پا شم|بلند بشم|راه برم|وایسم|سرپا*',
  'بند ناف* + بیرون*|اومد*|زده*|می‌بینم|دیدم|افتاد*|آویز*',
  'پای|دست|پاهای + بچه*|بچم|جنین* + بیرون*|اومده',
  'گیجم|گیج شدم|گیج و منگ*|منگم|هذیون*|هذیان*',
  'شکم* + ضربه*|لگد زد*|مشت*|کوبید*|خورد به',
  'زمین + خوردم|افتادم',
  'از پله*|از تخت|از صندلی|از بلندی + افتادم|پرت*',
  'تصادف کردم|تصادف کردیم',
]);

const goToHospital = sayings([
  'دوتا می‌بینم|دو تا می‌بینم',
  'تار|تاره|تاری|نقطه*|برق*|جرقه*|سیاهی*|ستاره* + می‌بین*|چشم*|چشام*|دید|دیدم|جلو*',
  `سردرد*|سرم + ${severe}|می‌ترکه|ترکید*|منفجر*|ول نمی‌کنه|خوب نمی‌شه|خوب نشد*|نمی‌ره|نرفت*|قطع نمی‌شه|آروم نمی‌شه|آروم نشد*|بهتر نمی‌شه|بهتر نشد*|نمی‌خوابه|روزه|همش|همیشه|مدام|دائم*|استامینوفن*|مسکن*|قرص*`,
  `صورت*|دست*|پلک*|چشم*|چشام*|انگشت*|پا|پام|پامو|پاهام|پاها*|مچ*|بدنم|ساق*|لبم + ${swollen}`,
  'دنده*|دندم|سر دلم|سر معده*|بالای شکم*|معدم + درد*|تیر*',
  'ساق*|پشت پام + درد*|قرمز*|داغ*',
  'کیسه آب*|کیسه آبم*|کیسم پاره*|آبریزش*|نشتی*',
  'آب|آبکی*|مایع* + ازم|از من|واژن*|میره|میاد|می‌ریزه|ریخت*|رفت|اومد*|خارج*|نشت*',
  'خیس + شدم|می‌شم|شورت*|لباس*|زیرم',
  blood,
  'لک|لکه*|لک‌بینی*|لکبینی*|لکهبینی*',
  'تب|تبم|تب‌دار*|تبدار*|تب‌لرز',
  'آب|آبم|آبو|هیچی|هیچ‌چی|هیچ چی|همه چی*|هرچی|هرچه|هر چی + بالا میارم|میارم بالا|بالا می‌ارم|استفراغ*|پس می‌زن*|نمی‌مونه|برمی‌گرد*|بالا آوردم',
]);
const bellyPain = sayings([bellyache, `${belly} + درد*`]);
const labour = sayings([
  'درد*|انقباض* + منظم*|دقیقه*|مرتب*|هی|پشت هم|پشت سر هم',
  'شکم*|رحم*|دلم|کمرم + سفت*|سنگ|منقبض*',
  'انقباض*',
]);
const afterBirthOnly = sayings(['ترشح* + بدبو*|بوی|بو|بوش', 'بخیه* + چرک*|عفونت*']);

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
  'لک|لکه*|لکبینی*|لکهبینی* + درد ندارم|دردی ندارم|درد هم ندارم|دردم ندارم|درد نداشتم|درد نداره|بدون درد*|بی‌درد*',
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
  if (emergency(words)) return 'emergency';
  if (stage === 'pregnant' && lessMovement(words)) return 'hospital';
  if (stage === 'afterBirth' && afterBirthOnly(words)) return 'hospital';
  const isTerm = stage === 'afterBirth' || (week !== undefined && week >= 37);
  if (goToHospital(words) || (!isTerm && labour(words))) return 'hospital';
  if (bellyPain(words)) return slight(words) ? 'doctor' : 'hospital';
  if (pressure(words)) return 'pressure';
  if (slightHeadache(words)) return 'headache';
  return seeDoctor(words) ? 'doctor' : undefined;
}
