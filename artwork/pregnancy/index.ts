import { type Build, fetus } from './fetus';

const week20: Build = {
  head: 84,
  headAt: [258, 138],
  body: '290,196,84 322,262,136 320,336,146 300,392,112',
  leg: ['306,384,80', '168,314,54', '206,420,30'],
  arm: ['300,240,46', '232,306,34', '190,236,24'],
  vernix: true,
};
const week36: Build = {
  head: 92,
  headAt: [250, 134],
  body: '290,196,110 326,262,176 322,340,186 296,396,140',
  leg: ['306,384,112', '160,306,84', '204,424,50'],
  arm: ['296,244,70', '216,300,52', '170,226,36'],
  ends: 0.42,
  down: 0.6,
};
export const stages: (() => string)[] = [() => fetus(week20), () => fetus(week36)];
