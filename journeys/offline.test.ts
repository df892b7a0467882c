import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';
import { settled } from './support/phone';

journey(
  'what she sees of her cycle stays when the connection dies, until midnight',
  async (road) => {
    const today = tehranDateKey(road.clock.now());
    const person = await settle(road, { periods: regularPeriods(today, 10, 6) });
    const phone = await road.phone();
    const { page, control, tap, sees } = phone;
    await road.enter(phone, person.phone);
    const ring = page.getByRole('slider', { name: /^روز 11 چرخه/ });
    await ring.waitFor();
    await sees('بینش‌های من · امروز');
    const shown = () => page.getByText(/چرخه|تخمین|پریود/).allTextContents();
    const before = await shown();
    await tap('آموزش');
    await sees('برای مطالعهٔ بعدی');
    await tap('امروز');
    await page.context().setOffline(true);

    // Her reading is all there, and says nothing of a failure.
    await tap('آموزش');
    await settled(phone);
    await sees('برای مطالعهٔ بعدی');
    assert.equal(await page.getByText('سابقهٔ مطالعه دریافت نشد').count(), 0);
    await tap('امروز');

    await tap('تقویم');
    await sees('دریافت چرخه انجام نشد');
    await control(/^امروز، 20 خرداد 1405/).waitFor();
    await page.goBack();
    await sees('دریافت چرخه انجام نشد');
    await ring.waitFor();
    const after = await shown();
    assert.deepEqual(
      before.filter((text) => !after.includes(text)),
      [],
    );

    // Long after the stories were fetched, a card still opens its own.
    await page.evaluate(() => {
      const now = Date.now;
      Date.now = () => now() + 600_000;
    });
    const card = control(/ بخش کوتاه$/);
    const title = (await card.getAttribute('aria-label'))?.split('،')[0];
    await card.tap();
    await sees(`${title} · 20 خرداد 1405`);
    await tap('بستن');

    await phone.nextMorning();
    await sees('اتصال را بررسی کن و دوباره تلاش کن.');
    await ring.waitFor({ state: 'detached' });
    await page.context().setOffline(false);
    await tap('تلاش دوباره');
    await page.getByRole('slider', { name: /^روز 12 چرخه/ }).waitFor();
  },
);

journey('a page on a slow line is awaited, a lost one loads anew', async (road) => {
  const person = await settle(road);
  const phone = await road.phone();
  const { page, control, tap, sees } = phone;
  await road.enter(phone, person.phone);
  const code = '**/laterScreens*';
  const again = control('تلاش دوباره');
  await page.clock.install({ time: road.clock.now() });
  await page.route(code, () => {});
  await phone.open('/today');
  await tap('پروفایل');
  await page.getByRole('progressbar').waitFor();
  await page.clock.fastForward(20_000);
  assert.equal(await again.isVisible(), false);
  await page.clock.fastForward(20_000);
  await again.waitFor();
  await page.unroute(code);
  await again.tap();
  await sees('حساب، سلامت و انتخاب‌های تو');
});
