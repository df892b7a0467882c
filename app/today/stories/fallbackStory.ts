import type { Story } from 'domain/api/content';

/** Shown when none of the wanted stories can be had. */
export const fallbackStory: Story = {
  id: 'fallback',
  title: 'یادداشت روز',
  tint: 'lilac',
  modes: [],
  phases: [],
  windows: [],
  topics: [],
  kicker: null,
  cover: null,
  articleId: null,
  slides: [
    {
      heading: 'هر روز یک قدم کوچک',
      body: 'ثبت کوتاه امروز، تصویر چرخه‌ات را کامل‌تر می‌کند.',
    },
    {
      heading: 'الگوها با زمان پیدا می‌شوند',
      body: 'می‌توانی تاریخ‌های مختلف را انتخاب کنی و ثبت‌های همان روز را بخوانی.',
    },
  ],
};
