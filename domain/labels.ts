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
