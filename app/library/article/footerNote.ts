/*
 * Chooses the note that stands under an article and suggests something to do next in the app. The
 * texts are fixed; pregnancy weeks are looked at first, then the article's topics against ordered
 * groups, and a general note remains for the rest. Each article therefore gets exactly one note.
 */
import type { ReadingEntry } from 'domain/api/content';
import type { ContentTopic } from 'domain/contentTopics';
import type { Href } from 'expo-router';

/**
 * `screen` is the route that the action opens.
 */
export type FooterNote = { title: string; body: string; action: { label: string; screen: Href } };

/**
 * `satisfies` checks each note's shape but keeps the exact keys, so a misspelled `notes.…` further
 * down fails the type check. With a plain `Record` annotation it would pass.
 */
const notes = {
  carePlan: {
    title: 'برنامهٔ مراقبت تو',
    body: 'برنامهٔ ویزیت‌ها و آزمایش‌های تو را تیم مراقبت بارداری تعیین می‌کند و این برنامه بین مراکز و بر اساس شرایط هر فرد فرق می‌کند. تاریخ نوبت بعدی را همان‌جا بپرس و یادداشت کن. تاریخ‌های اپ تخمینی‌اند.',
    action: { label: 'ثبت حال امروز', screen: '/(app)/check-in' },
  },
  mood: {
    title: 'ثبت در کلوا',
    body: 'حال روزانه و خوابت را ثبت کن. مرور چند هفته تصویری می‌دهد که در یک ویزیت کوتاه دیده نمی‌شود. این ثبت برای خودت است و جای ارزیابی پزشکی را نمی‌گیرد.',
    action: { label: 'ثبت حال امروز', screen: '/(app)/check-in' },
  },
  visit: {
    title: 'برای ویزیت نگه دار',
    body: 'پرسش‌ها و علائمی را که در این مطلب به آن‌ها فکر کردی همین حالا یادداشت کن. وقت ویزیت کوتاه است و چیزی که نوشته نشده باشد معمولاً گفته نمی‌شود.',
    action: { label: 'ثبت علائم امروز', screen: '/(app)/symptoms' },
  },
  cycle: {
    title: 'ثبت در کلوا',
    body: 'تاریخ شروع پریود و علائم هر روز را ثبت کن. الگو در مرور چند چرخه دیده می‌شود، نه در یک ماه. این ثبت برای خودت است و جای ارزیابی پزشکی را نمی‌گیرد.',
    action: { label: 'باز کردن تقویم', screen: '/(app)/calendar' },
  },
  symptom: {
    title: 'ثبت در کلوا',
    body: 'اگر این علامت را داشتی، همان روز ثبتش کن. مرور چند چرخه نشان می‌دهد در کدام روزها تکرار می‌شود و چه چیزی همراهش بوده است. این یادداشت برای گفت‌وگو با پزشک مفید است.',
    action: { label: 'ثبت علائم امروز', screen: '/(app)/symptoms' },
  },
} satisfies Record<string, FooterNote>;

/** The first group that an article touches decides on its note. */
const groups: { note: FooterNote; topics: ContentTopic[] }[] = [
  {
    note: notes.mood,
    topics: [
      'mental-health',
      'anxiety',
      'stress',
      'sleep',
      'wellbeing',
      'postpartum-mood',
      'body-image',
      'brain-fog',
      'social-support',
    ],
  },
  {
    note: notes.visit,
    topics: [
      'appointment-preparation',
      'shared-decisions',
      'screening',
      'health-literacy',
      'care-seeking',
      'medicines',
      'fertility-evaluation',
    ],
  },
  {
    note: notes.cycle,
    topics: [
      'cycle-basics',
      'cycle-forecast',
      'missed-period',
      'abnormal-bleeding',
      'perimenopause',
      'menopause',
      'tracking',
      'ovulation',
      'cervical-mucus',
    ],
  },
];

/** What she can do in the app with what she has read. */
export function articleFooter({
  pregnancyWeeks,
  topics = [],
}: Pick<ReadingEntry, 'pregnancyWeeks' | 'topics'>): FooterNote {
  // Comes before the topics: an article about sleep that also has pregnancy weeks gets the care
  // plan, not the note on mood.
  if (pregnancyWeeks) return notes.carePlan;
  // The order of the groups decides, not that of the article's topics. With `['tracking',
  // 'sleep']` the mood group is found first through `sleep`, though `tracking` stands first and
  // belongs to the cycle group. Moving a group changes the note of articles that touch several.
  const touched = groups.find((group) => group.topics.some((topic) => topics.includes(topic)));
  // Reached without a match when the topics are missing, empty or in none of the groups.
  return touched?.note ?? notes.symptom;
}
