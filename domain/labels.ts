/**
 * What she logs is stored as the label that she saw, so these texts are data: a letter changed
 * here is a day forgotten there.
 */

export const moodCalm = ['آرام', 'خوشحال', 'پرانرژی', 'سرخوش'];

export const moodLow = [
  'نوسان خلق',
  'عصبی',
  'غمگین',
  'نگران',
  'افسرده',
  'احساس گناه',
  'افکار وسواسی',
  'کم‌انرژی',
  'بی‌تفاوت',
  'گیج',
  'انتقاد از خود',
];

export const moodLabels = [...moodCalm, ...moodLow];

export const spotting = 'لکه‌بینی';

export const physicalSymptoms = [
  'دل‌درد',
  'حساسیت سینه',
  'سردرد',
  'جوش',
  'کمردرد',
  'خستگی',
  'هوس غذایی',
  'بی‌خوابی',
  'درد شکم',
  'خارش واژن',
  'خشکی واژن',
  'گرگرفتگی',
  'عرق شبانه',
  'درد مفصل',
  'مه‌مغزی',
  'خشکی پوست',
  'خشکی چشم',
  'سرگیجه',
  spotting,
];

export const digestionSymptoms = ['تهوع', 'نفخ', 'یبوست', 'اسهال', 'سوءهاضمه', 'اشتهای کم'];

/** What reports count as complaints of the body. */
export const bodySymptoms = [...physicalSymptoms, ...digestionSymptoms];

/** Spotting is a discharge and a symptom, and stored once. */
export const dischargeLabels = [
  'کرمی',
  'آبکی',
  'چسبناک',
  'سفیده تخم‌مرغی',
  spotting,
  'غیرمعمول',
  'سفید توده‌ای',
  'خاکستری',
];

/** The first says that she did none. */
export const activitySymptoms = [
  'ورزش نکردم',
  'یوگا',
  'باشگاه',
  'هوازی و رقص',
  'شنا',
  'ورزش تیمی',
  'دویدن',
  'دوچرخه‌سواری',
  'پیاده‌روی',
  'کشش',
];

/** What counts as sex with a partner. */
export const sexLabels = [
  'رابطه محافظت‌شده',
  'رابطه بدون محافظت',
  'رابطه دهانی',
  'رابطه مقعدی',
  'نوازش',
];

export const lhPositive = 'تست تخمک‌گذاری مثبت';
export const lhNegative = 'تست تخمک‌گذاری منفی';
/** The results of a pregnancy test are stored as bare words. */
export const pregnancyPositive = 'مثبت';
export const pregnancyNegative = 'منفی';
export const pregnancyFaint = 'خط کم‌رنگ';

/** The labels by which a day shows each sign of the years before menopause. */
export const perimenopauseSignals = {
  heat: ['گرگرفتگی'],
  sweat: ['عرق شبانه'],
  sleep: ['بی‌خوابی'],
  mood: ['نوسان خلق', 'عصبی', 'غمگین', 'نگران', 'افسرده', 'کم‌انرژی'],
};

/** By the code of each answer. */
export const hormonalMethods = {
  combined: 'قرص، چسب یا حلقه',
  progestin: 'قرص پروژسترونی',
  implant_injection: 'ایمپلنت یا آمپول',
  hormonal_iud: 'IUD هورمونی',
};
