import {
  activitySymptoms,
  digestionSymptoms,
  dischargeLabels,
  moodLabels,
  physicalSymptoms,
} from 'domain/labels';
import { matching } from 'domain/search';
import type { FilledIcon } from '@/core/widgets/icons';
import { ovulationTest, pickTest, pregnancyTest, testGroups } from '@/diary/testGroups';
import type { LogTint } from './kit/LogChip';

type LogCategory = {
  title: string;
  tint: LogTint;
  icon: FilledIcon;
  /** Stored as they are shown. */
  items: string[];
};

const kindsOfSex = [
  'رابطه نداشتم',
  'رابطه محافظت‌شده',
  'رابطه بدون محافظت',
  'رابطه دهانی',
  'رابطه مقعدی',
  'خودارضایی',
];
const climaxAndDesire = ['ارگاسم', 'بدون ارگاسم', 'میل زیاد', 'میل معمولی', 'میل کم'];

/** What the daily log offers, in its order. */
const loggerCategories: LogCategory[] = [
  { title: 'حال و احساس', tint: 'mood', icon: 'mood', items: moodLabels },
  {
    title: 'رابطه و میل جنسی',
    tint: 'sex',
    icon: 'relationship',
    items: [...kindsOfSex, 'نوازش', 'وسیله جنسی', ...climaxAndDesire],
  },
  {
    title: 'علائم جسمی',
    tint: 'symptom',
    icon: 'symptoms',
    items: ['همه‌چیز خوب است', ...physicalSymptoms],
  },
  {
    title: 'ترشحات واژن',
    tint: 'discharge',
    icon: 'discharge',
    items: ['بدون ترشح', ...dischargeLabels],
  },
  { title: 'گوارش و مدفوع', tint: 'digestion', icon: 'symptoms', items: digestionSymptoms },
  {
    title: 'تست بارداری و تخمک‌گذاری',
    tint: 'test',
    icon: 'test',
    items: [
      ...[...pregnancyTest.options, ...ovulationTest.options].map(({ value }) => value),
      'دیرکرد پریود',
    ],
  },
  { title: 'فعالیت بدنی', tint: 'activity', icon: 'symptoms', items: activitySymptoms },
  {
    title: 'دارو و مراقبت',
    tint: 'care',
    icon: 'care',
    items: ['مسکن', 'مکمل', 'مراجعه پزشکی', 'ویتامین', 'آنتی‌بیوتیک'],
  },
  {
    title: 'سایر موارد',
    tint: 'other',
    icon: 'note',
    items: [
      'سفر',
      'استرس',
      'مدیتیشن',
      'یادداشت روزانه',
      'تمرین کگل',
      'تمرین تنفس',
      'بیماری یا آسیب',
      'الکل',
    ],
  },
];

/** Whether she took her contraceptive pill. */
export const pillChips = ['به‌موقع خوردم', 'قرص دیروز'];

/** The private sheet words two of its labels otherwise than the daily log does; both are stored. */
export const sexLogLabels = [
  ...kindsOfSex,
  'نوازش و صمیمیت',
  'استفاده از وسیله',
  ...climaxAndDesire,
];

/** The labels of a day after a press on one; of a test's results at most one stays. */
export function toggleLabel(labels: string[], label: string): string[] {
  const test = testGroups.find(({ options }) => options.some(({ value }) => value === label));
  if (test) return pickTest(labels, test, label);
  return labels.includes(label) ? labels.filter((other) => other !== label) : [...labels, label];
}

/** What else she may call a label when she looks for it. */
const otherNames: Record<string, string> = {
  عصبی: 'عصبانی',
  غمگین: 'ناراحت',
  نگران: 'اضطراب دلشوره',
  افسرده: 'افسردگی',
  'حساسیت سینه': 'درد سینه پستان',
  خستگی: 'خسته بی‌حال',
  تهوع: 'حالت تهوع استفراغ',
};

/** The categories whose title holds the text, and of the others the labels that do. */
export function searchCategories(text: string): LogCategory[] {
  const isSearched = matching(text);
  const isItem = (label: string) => isSearched(`${label} ${otherNames[label] ?? ''}`);
  return loggerCategories
    .map((category) =>
      isSearched(category.title) ? category : { ...category, items: category.items.filter(isItem) },
    )
    .filter(({ items }) => items.length > 0);
}
