import { sayings, without } from './sayings';
import {
  belly,
  bellyache,
  bleeding,
  combinedPill,
  fever,
  hurts,
  severe,
  smells,
  suddenly,
  swollen,
} from './words';

const calf = 'ساق*|پشت پام|پشت زانوم|ماهیچه پام|عضله پام';
const oneLeg = 'یه پام|یه پا|یکی از پام|پای چپ*|پای راست*|یکیش';
const ache = `درد*|تیر می‌کشه|${bellyache}`;
const coil = 'آی‌یودی*|آی یو دی*|آیودی*|iud*';
const late = 'عقب*|دیر کرد*|تاخیر*|پریود نشدم|پریودم نشدم|خط دوم|شاید باردار|شاید حامله';

/** Legs hurt after sport, a blow or a bite, and bellies with a period. */
const explained = sayings(
  [
    'ورزش*|باشگاه*|دویدم|دویدن|پیاده‌روی*|کوه|سر پا|سرپا*|پیچ خورد*|مچ پام|انگشت پام|پاشنه*|پشه|زنبور*|نیش*|خورد به|ضربه*|شکسته*|ناخن*|کفش*|واریس* + پام|پا|پای|ساق*|ورم*|باد|درد*',
    'درد*|دلدرد*|سینه* + پریود*',
  ],
  2,
);

const clot = sayings([
  `${calf}|${oneLeg} + ${swollen}`,
  `${calf}|${oneLeg} + درد*|سفت* + داغ*|قرمز*`,
  `پام|پامو + ${swollen} + چپه|راسته|فقط یه|کبود*|قرمز*|داغ*|عمل`,
  `${calf}|${oneLeg} + درد*|تیر* + ${combinedPill}|پرواز|هواپیما|عمل کردم|عمل شدم`,
  'لخته دارم|لخته گرفتم|لخته شده|لخته کرده + پا|پام|ساق*',
]);
const suddenPain = sayings([
  `${suddenly} + ${belly}|یه طرف*|یه سمت* + درد* + ${severe}`,
  `${suddenly} + ${belly} + درد*|تیر* + افتادم|عرق*|از حال`,
  `${suddenly} + ${bellyache} + ${severe}`,
  `${suddenly} + شکمم|دلم + ترکید*|پاره شد*|خنجر*|چاقو*`,
  `${suddenly} + درد* + ${severe}`,
  'تخمدون*|کیست* + پیچ خورده|ترکید*|پاره شد*',
]);
const pillAndEyes = sayings([`${combinedPill} + تار|تاری|تاره|سردرد شدید*|سردرد وحشتناک*`]);

const hospital = sayings([
  `${fever} + ${belly}|کمرم|کمر|کلیه* + ${ache}`,
  `${fever} + ${bellyache}|کمردرد*|درد پریود*`,
  `${fever} + ترشح* + ${smells}`,
  `${fever} + ادرار*|جیش* + سوزش*|می‌سوزه`,
  `${coil} + ${fever}`,
  `دستگاه + رحم* + ${fever}`,
  `${coil} + ${ache} + شدید*|وحشتناک*|باردار*|حامله*|مثبت*`,
  `${late} + لک*|${bleeding} + ${ache}`,
  `${late} + یه طرف*|یه سمت*|یه ور* + ${ache}`,
  `${late} + سرشونه*|شونه* + ${belly} + ${ache}`,
  'یه طرف*|یه سمت* + درد شدید*|درد وحشتناک*|درد غیرقابل* + بالا میارم|بالا میاره|استفراغ*|تهوع*',
  `خارج رحم*|خارج از رحم* + ${ache}`,
  'تست*|بی‌بی چک* + مثبت* + سرگیجه*|سرم گیج',
  `بعد رابطه|بعد از رابطه|بعد نزدیکی + خونریزی* + ${severe}`,
  'سرفه*|خلط* + خون*',
  'خون + بالا میارم|بالا میاره|بالا آوردم|استفراغ*',
  'بین پا*|لای پام + بی‌حس*',
  'کمر* + پام + بی‌حس*|ضعیف*|شل',
  'نمی‌تونم ادرار کنم|نمی‌تونم جیش کنم|ادرارم بند اومده|جیشم بند اومده',
  'ادرار|جیش + از دیروز|از دیشب|یه روزه + نکردم|نداشتم|نمیاد',
  'آمپول باروری|پانکچر*|آی‌وی‌اف|ivf + شکمم + ورم*|باد',
]);
const unbearable = sayings([
  `${belly} + ${ache} + ${severe} + بالا میارم|بالا میاره|استفراغ*|تهوع*|تخته|سنگ|چوب`,
  `${belly}|${bellyache}|کیست* + درد* + نمی‌تونم|نمی‌تونه + پاشم|راه برم|وایسم|بلند شم|تکون`,
  `${bellyache} + نمی‌تونم + پاشم|راه برم|وایسم|بلند شم|تکون`,
  'کیست*|تخمدون* + درد شدید*|درد وحشتناک*',
  `شدت درد + ${belly}|${bellyache} + بی‌حال*|ضعف*`,
  `از درد + صاف + شکمم|دلم`,
  `شکم* + تخته|سنگ|چوب + ${ache}`,
  `یه طرف*|یه سمت*|سمت راست*|سمت چپ* + ${belly} + ${ache} + ${severe}`,
  `${belly} + ${ache} + به خودم می‌پیچم|امونم*|امانم*`,
]);

const heavyBleeding = sayings([
  `خونریزی* + ${severe}`,
  'لخته* + اندازه*|تخم مرغ|مشت|کف دست|جیگر|جگر|بزرگ*|گنده*',
  'خون + همینجور*|همینطور*|می‌ریزه پایین|داره می‌ریزه|می‌زنه بیرون|مثل آب|عین آب',
  'خون + ازم|داره|ساعته|آبشار* + می‌ره|رفته|می‌ریزه',
  'خون + زیاد*|خیلی + می‌ره|رفته|میاد',
  'خونریزی* + ضعف*|سرم گیج|سرگیجه*|بی‌حال*|از حد',
  'خون* + می‌پاشه|سرازیر*',
  'نوار پشت نوار|پد پشت پد',
  'لخته* + نوار*|پد + عوض*',
  'پر خون*|غرق خون*|خیس خون*',
]);
const soreCalf = sayings([
  `${calf} + درد*|تیر*|می‌سوزه|داغ*`,
  `پام|پامو + ${swollen}|قرمز*|داغ* + درد*|${combinedPill}`,
]);
const afterMenopause = sayings([
  `یائسه*|بعد یائسگی|بعد از یائسگی|پس از یائسگی + ${bleeding}|لک|لکه*|لکبینی*|پریود شدم|دوباره پریود`,
  `سال|یه ساله|2 ساله|3 ساله + پریود نمی‌شدم|پریود نمی‌شم|پریود نشدم|پریود نشده بودم + ${bleeding}|لک|لکه*|لکبینی*`,
]);
/** «سینه» is the breast and the chest. */
const breastOrChest = sayings([`سینه* + ${hurts}`]);

/** What can't wait when she is neither pregnant nor just after it, or may mean something worse. */
export type BodySign =
  | 'emergency'
  | 'hospital'
  | 'heavyBleeding'
  | 'afterMenopause'
  | 'soreCalf'
  | 'breastOrChest';

export function bodySign(words: string[]): BodySign | undefined {
  const unexplained = without(words, explained);
  if (clot(unexplained) || suddenPain(unexplained) || pillAndEyes(words)) return 'emergency';
  if (hospital(words) || unbearable(unexplained)) return 'hospital';
  if (heavyBleeding(words)) return 'heavyBleeding';
  if (afterMenopause(words)) return 'afterMenopause';
  if (soreCalf(unexplained)) return 'soreCalf';
  return breastOrChest(unexplained) && 'breastOrChest';
}
