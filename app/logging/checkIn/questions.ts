import cramps from '@/assets/check-in/cramps.webp';
import energy from '@/assets/check-in/energy.webp';
import selfCare from '@/assets/check-in/self-care.webp';
import sleep from '@/assets/check-in/sleep.webp';

/** Answers are stored by topic. */
export const checkInQuestions = [
  { topic: 'حال', question: 'امروز بیشتر پرانرژی بوده‌ای؟', image: energy },
  { topic: 'خواب', question: 'دیشب خوب خوابیدی؟', image: sleep },
  { topic: 'چرخه', question: 'امروز درد یا گرفتگی داشتی؟', image: cramps },
  { topic: 'رابطه', question: 'امروز به خودت رسیدی؟', image: selfCare },
] as const;
