import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { isNearRecordedPeriod, reviewedPeriod } from './reviewedPeriod';

const recordedOn = (start: string | null, anchorStart = start) =>
  cycleSnapshot({ prediction: { anchorStart }, episodes: start ? [{ start }] : [] });
const exit = (reason: 'birth' | 'ended' | 'correction') => ({ reason, date: '2026-06-10' });

test.each([
  ['a newer record', '2026-05-01', recordedOn('2026-05-29'), undefined, '2026-05-29'],
  ['no record', '2026-05-01', recordedOn(null), undefined, '2026-05-01'],
  ['a loss', undefined, recordedOn('2026-03-01', null), exit('ended'), undefined],
  ['a mistake', '2026-02-01', recordedOn('2026-03-01', null), exit('correction'), '2026-03-01'],
  ['the same period', '2026-03-15', recordedOn('2026-03-01'), exit('correction'), '2026-03-01'],
  ['a period since', '2026-03-16', recordedOn('2026-03-01'), exit('correction'), '2026-03-16'],
])('after %s the last period is the one that counts', (_, told, cycle, ended, day) => {
  expect(reviewedPeriod(told, cycle, ended).day).toBe(day);
});

test.each([
  ['2026-03-01', false],
  ['2026-03-15', true],
  ['2026-02-16', true],
  ['2026-03-16', false],
])('%s beside a period that began on March 1', (told, isNear) => {
  expect(isNearRecordedPeriod(told, recordedOn('2026-03-01'))).toBe(isNear);
});
