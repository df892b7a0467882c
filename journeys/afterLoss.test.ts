import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import { journey } from './support/journey';
import { type Phone, settled } from './support/phone';

const LOSS = 'از دست دادن بارداری';
const FIRST_BLEEDING = /^امروز، 21 خرداد 1405/;
const FIRST_PERIOD = /^امروز، 24 تیر 1405/;

/** It begins on 20 Khordad 1405, ten weeks and two days into a pregnancy. */
journey('a loss, the first period after it, and her companion beside her', async (road) => {
  const pregnancyDating = { method: 'lmp', date: '2026-03-30' } as const;
  const her = await settle(road, {
    answers: { goals: ['track_pregnancy'], pregnancyDating, interests: [], conditions: [] },
    context: {
      ...{ mode: 'pregnancy', lifeStage: 'pregnancy', pregnancyDating },
      effectiveFrom: '2026-05-01',
    },
    periods: regularPeriods('2026-06-10', 72, 4),
  });
  await her.call('PUT /v1/me/partner/preferences', {
    scopes: ['cycle', 'fertility', 'pregnancy', 'wellbeing'],
    wellbeing: 'good',
    expectedRevision: 0,
  });
  const { code } = (await her.call('POST /v1/me/partner/invite')).body;
  const his = await road.phone();
  await road.enter(his, '+989350000001');
  await his.tap(/کد همراه دارم/);
  await his.page.getByLabel('کد همراه', { exact: true }).fill(code);
  await his.tap('بررسی کد و ادامه');
  await his.tap('اتصال و دیدن خانهٔ همراه');
  await his.sees('هفتهٔ 10 و 2 روز');
  await his.sees('حالم خوب است');

  const hers = await road.phone();
  await road.enter(hers, her.phone);
  await hers.open('/experience-switch?mode=cycle');
  await hers.tap('بارداری‌ام پایان یافته');
  await hers.tap('امروز، 20 خرداد 1405');
  await hers.tap('ادامه');
  // Nothing more is asked, least of all about contraception.
  await hers.tap('تأیید و ذخیره');
  await hers.control('علائم').waitFor();
  await hers.open('/insights');
  await hers.control(`خواندن: ${LOSS}`).waitFor();

  // The bleeding of the next days is no period, and yesterday's mood was yesterday's.
  await road.passDays(1);
  // Large letters leave as little room as a small screen: the advice must not take all of it.
  await hers.page.setViewportSize({ width: 360, height: 420 });
  await hers.open('/log-period');
  for (const name of [FIRST_BLEEDING, 'تماس با اورژانس 115', 'ذخیره'])
    await hers.eventually(async () => assert.ok(await isInSight(hers, name), String(name)));
  await logPeriodDay(hers, FIRST_BLEEDING);
  await hers.sees('وقتی پریودت برگشت، روز اولش را ثبت کن.');
  await hers.control(LOSS).waitFor();
  await his.open('/partner-home');
  await his.sees('بازهٔ باروری مشخص نیست.');
  await seesNothingOf(his, /هفتهٔ|حالم خوب است|روز 1 چرخه/);

  // Five weeks later her period is back, and both read the same estimate.
  await road.passDays(34);
  await logPeriodDay(hers, FIRST_PERIOD);
  await hers.page.getByRole('slider', { name: /^روز 1 چرخه/ }).waitFor();
  await road.passDays(1);
  await hers.open('/today');
  await hers.sees(/حدود 21\sمرداد/);
  await hers.sees('برای خواندن');
  await seesNothingOf(hers, LOSS);
  await his.open('/partner-home');
  await his.sees('روز 2 چرخه');
  await his.sees(/21 مرداد/);
});

async function logPeriodDay(phone: Phone, day: RegExp) {
  const { open, tap, page } = phone;
  await open('/log-period');
  await settled(phone);
  await tap(day);
  await tap('ذخیره');
  await page.waitForURL(/today/);
}

/** All of it, without scrolling. */
async function isInSight({ control, page }: Phone, name: string | RegExp) {
  const box = await control(name).boundingBox();
  return box && box.y >= 0 && box.y + box.height <= (page.viewportSize()?.height ?? 0);
}

const seesNothingOf = async ({ page }: Phone, text: string | RegExp) =>
  assert.equal(await page.getByText(text).filter({ visible: true }).count(), 0);
