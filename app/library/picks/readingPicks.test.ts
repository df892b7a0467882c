import type { AccountContext } from 'domain/api/account';
import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import { lifeReading } from './lifeReading';
import { readingPicks } from './readingPicks';

const article = (id: string, categoryId: string, topic: string, weeks?: [number, number]) =>
  ({
    ...{ id, categoryId, topics: [topic], format: 'article' },
    pregnancyWeeks: weeks && { from: weeks[0], to: weeks[1] },
  }) as ReadingEntry;

const entries = [
  article('KQ001', 'C01', 'cycle-basics'),
  article('KQ003', 'C01', 'missed-period'),
  article('KQ006', 'C01', 'spotting'),
  article('KQ021', 'C10', 'sleep'),
  article('KQ023', 'C10', 'mental-health'),
  article('KQ031', 'C07', 'early-pregnancy', [0, 12]),
  article('KQ034', 'C07', 'pregnancy-bleeding', [0, 42]),
  article('KQ039', 'C07', 'antenatal-care', [20, 42]),
  article('KQ040', 'C07', 'birth-preparation', [28, 42]),
  article('KQ042', 'C08', 'postpartum'),
  article('KQ043', 'C08', 'postpartum-mood'),
  article('KQ044', 'C08', 'pregnancy-loss'),
  article('KQ045', 'C09', 'menopause'),
  article('KQ057', 'C12', 'contraception'),
  article('KQ058', 'C12', 'combined-pill'),
];

const today = '2026-06-10';
const unknown = { anchorStart: null, periodStart: null, window: null, reasonCodes: [] };
const waiting = { ...unknown, forecastStatus: 'insufficient_data' } as const;
const paused = { ...unknown, anchorStart: '2026-05-30', forecastStatus: 'suspended' } as const;
const forecast = { ...paused, periodStart: '2026-06-27', forecastStatus: 'available' } as const;
const late = { ...forecast, anchorStart: '2026-05-10', periodStart: '2026-06-07' };
const exit = (reason: string, date = '2026-06-04') => ({ pregnancyExit: { reason, date } });

const firstCategory = { cycle: 'C01', ttc: 'C06', pregnancy: 'C07', perimenopause: 'C09' };

test.each<[string, object, Parameters<typeof lifeReading>[1], string[], string[], string[]]>([
  ['a usual day', {}, forecast, [], ['سلامت خواب'], ['KQ021', 'KQ001', 'KQ006']],
  ['a late period', {}, late, [], [], ['KQ001', 'KQ003', 'KQ006']],
  // No words on periods for the bleeding of these days, and nothing for old interests.
  [
    'after a loss',
    exit('ended'),
    waiting,
    ['لکه‌بینی', 'غمگین'],
    ['روش‌های جلوگیری'],
    ['KQ044', 'KQ023'],
  ],
  ['the first period after it', exit('ended'), forecast, ['لکه‌بینی'], [], ['KQ006', 'KQ001']],
  ['a loss long ago', exit('ended', '2025-06-04'), waiting, [], [], ['KQ001', 'KQ003', 'KQ006']],
  ['after a birth', exit('birth'), waiting, ['لکه‌بینی'], ['سلامت خواب'], ['KQ042', 'KQ043']],
  [
    'breastfeeding',
    { lifeStage: 'breastfeeding' },
    paused,
    ['لکه‌بینی'],
    [],
    ['KQ042', 'KQ043', 'KQ006'],
  ],
  ['on the pill', { hormonalMethod: 'combined' }, paused, [], [], ['KQ058', 'KQ006']],
  // Its words on spotting between two periods would soothe where a doctor has to look.
  [
    'after the menopause',
    {},
    { ...paused, reasonCodes: ['past_menopause'] },
    ['لکه‌بینی'],
    [],
    ['KQ045'],
  ],
  ['an injection', { hormonalMethod: 'implant_injection' }, paused, [], [], ['KQ057', 'KQ006']],
])('what there is to read: %s', (_name, life, prediction, symptoms, interests, expected) => {
  expect(picked({ mode: 'cycle', ...life }, { prediction, symptoms, interests })).toEqual(expected);
});

test.each([
  // days of pregnancy, logged, then what is read
  [38 * 7, [], ['KQ021', 'KQ040', 'KQ039']],
  [38 * 7, ['خستگی', 'لکه‌بینی'], ['KQ034', 'KQ021', 'KQ040']],
  // Whoever hasn't told how it ended reads neither about a growing child nor about losing one.
  [303, [], ['KQ023']],
])('what there is to read on day %p of a pregnancy', (days, symptoms, expected) => {
  const date = new Date(Date.parse(today) - days * 86_400_000).toISOString().slice(0, 10);
  const context = { mode: 'pregnancy', pregnancyDating: { method: 'lmp', date } };
  const week = days < 301 ? Math.floor(days / 7) : undefined;
  // An interest from before the pregnancy brings nothing during it.
  expect(picked(context, { symptoms, week, interests: ['سلامت خواب'] })).toEqual(expected);
});

type Day = {
  prediction?: Parameters<typeof lifeReading>[1];
  symptoms: string[];
  interests: string[];
  week?: number;
};

function picked(context: object & { mode: string }, { prediction, ...day }: Day) {
  const mode = context.mode as ExperienceMode;
  const featured = entries.find(({ categoryId }) => categoryId === firstCategory[mode]);
  const life = lifeReading(context as AccountContext, prediction, today);
  return readingPicks({ entries, featured }, { mode, life, ...day }).map(({ entry }) => entry.id);
}
