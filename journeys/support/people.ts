import type { TestBackend } from 'backend/testBackend';
import { type Past, regularPeriods, settle, write } from 'backend/testPerson';
import { addDateDays, type DateKey, daysFrom } from 'domain/dateKeys';

/** A diary like hers: moods and complaints come and go with a cycle of 28 days. */
function diary(days: number, lastPeriodAgo: number): Past['log'] {
  const log: NonNullable<Past['log']> = {};
  for (let ago = 0; ago < days; ago += 1) {
    const cycleDay = (((lastPeriodAgo - ago) % 28) + 28) % 28;
    if (ago % 7 === 5) continue;
    const symptoms = [
      cycleDay < 3 ? 'دل‌درد' : ago % 5 === 0 ? 'سردرد' : 'خستگی',
      cycleDay > 24 ? 'نوسان خلق' : cycleDay > 6 && cycleDay < 16 ? 'پرانرژی' : 'آرام',
      ...(ago % 3 === 0 ? ['پیاده‌روی'] : []),
      ...(cycleDay > 23 ? ['حساسیت سینه'] : []),
    ];
    log[ago] = {
      symptoms,
      waterGlasses: 4 + (ago % 5),
      medications: ago % 2 === 0 ? ['آهن'] : [],
      checkIn: { حال: cycleDay > 4 && cycleDay < 20 },
      basalTemperatureC: Number((36.4 + (cycleDay > 14 ? 0.3 : 0) + (ago % 3) / 20).toFixed(2)),
      ...(ago % 14 === 0 && { weightKg: 61 + (ago % 4) / 2 }),
      note: ago % 30 === 0 ? 'خوابم سبک بود و زود بیدار شدم.' : '',
    };
  }
  return log;
}

function pregnantFor(days: number, today: DateKey): Past {
  const pregnancyDating = { method: 'lmp', date: addDateDays(today, -days) } as const;
  return {
    answers: { goals: ['track_pregnancy'], pregnancyDating },
    context: { mode: 'pregnancy', lifeStage: 'pregnancy', pregnancyDating },
  };
}

/** Who the app can be looked at as. */
export const people = {
  empty: (backend: TestBackend) => settle(backend),
  regular: (backend: TestBackend, today: DateKey) =>
    settle(backend, { periods: regularPeriods(today, 11, 6), log: diary(150, 11) }),
  years: (backend: TestBackend, today: DateKey) =>
    settle(backend, { periods: regularPeriods(today, 17, 65), log: diary(1800, 17) }),
  trying: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      answers: { goals: ['conceive', 'sleep'] },
      context: { mode: 'ttc' },
      periods: regularPeriods(today, 11, 6),
      log: {
        0: { symptoms: ['تست تخمک‌گذاری مثبت', 'سفیده تخم‌مرغی'] },
        1: { symptoms: ['تست تخمک‌گذاری منفی', 'آبکی', 'رابطه بدون محافظت'] },
        3: { symptoms: ['تست تخمک‌گذاری منفی', 'رابطه بدون محافظت'] },
        5: { symptoms: ['کرمی'] },
      },
    }),
  /** In the first days of the first period that she tells. */
  bleeding: (backend: TestBackend, today: DateKey) =>
    settle(backend, { answers: { lastPeriodStart: addDateDays(today, -3) } }),
  /** Her period may begin any day. */
  awaiting: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      periods: [147, 118, 91, 59, 30].map((ago) => addDateDays(today, -ago)),
    }),
  tested: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      answers: { goals: ['conceive'] },
      context: { mode: 'ttc' },
      periods: regularPeriods(today, 30, 6),
      log: { 0: { symptoms: ['مثبت'] } },
    }),
  pregnant: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      ...pregnantFor(143, today),
      log: { 0: { symptoms: ['خستگی', 'کمردرد'], weightKg: 64.5, medications: ['آهن'] } },
    }),
  overdue: (backend: TestBackend, today: DateKey) =>
    settle(backend, { ...pregnantFor(289, today), log: { 0: { symptoms: ['لکه‌بینی'] } } }),
  /** A child ten days old, and the bleeding that comes from its birth. */
  afterBirth: async (backend: TestBackend, today: DateKey) => {
    const person = await settle(backend, pregnantFor(290, today));
    await write(person, 'PUT /v1/me/context', {
      ...{ mode: 'cycle', lifeStage: 'natural', hormonalMethod: 'none' },
      ...{ effectiveFrom: today, expectedRevision: 1 },
      pregnancyExit: { reason: 'birth', date: addDateDays(today, -10) },
    });
    const { prediction } = (await person.call('GET /v1/me/cycle')).body;
    await write(person, 'PUT /v1/me/cycle/journal', {
      ...{ expectedRevision: prediction.inputRevision, starts: [] },
      days: daysFrom(addDateDays(today, -9), 10),
    });
    return person;
  },
  /** Blood, more than a year after her last period. */
  menopause: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      answers: { birthYearJalali: 1352 },
      periods: regularPeriods(today, 410, 6),
      log: { 0: { symptoms: ['لکه‌بینی'] } },
    }),
  /** Seen as such by a build that offers her mode: EXPO_PUBLIC_FEATURES=partner,perimenopause. */
  perimenopause: (backend: TestBackend, today: DateKey) =>
    settle(backend, {
      answers: { birthYearJalali: 1357, goals: ['perimenopause'] },
      context: { mode: 'perimenopause', lifeStage: 'perimenopause' },
      periods: [151, 120, 94, 51, 17].map((ago) => addDateDays(today, -ago)),
      log: {
        0: { symptoms: ['گرگرفتگی', 'بی‌خوابی', 'عرق شبانه'], checkIn: { حال: true } },
        1: { symptoms: ['گرگرفتگی', 'نگران'] },
        2: { symptoms: ['عرق شبانه', 'بی‌خوابی'] },
        4: { symptoms: ['گرگرفتگی', 'عرق شبانه', 'کم‌انرژی'] },
        6: { symptoms: ['بی‌خوابی'] },
        9: { symptoms: ['گرگرفتگی'] },
        15: { symptoms: ['عرق شبانه'] },
        20: { symptoms: ['گرگرفتگی'] },
      },
    }),
  new: (backend: TestBackend) => backend.signIn(),
};
