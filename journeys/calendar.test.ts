import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import type { Page } from 'playwright-core';
import { journey } from './support/journey';
import { settled } from './support/phone';

journey('her periods stay hers: doubtful, corrected, left out, on two phones', async (road) => {
  const { phone: number, call } = await settle(road, {
    periods: regularPeriods('2026-06-10', 11, 2),
  });
  const starts = async () =>
    (await call('GET /v1/me/cycle')).body.episodes.map(({ start }: { start: string }) => start);
  const phone = await road.phone();
  const { tap, sees, control } = phone;
  const second = await road.phone();
  await road.enter(second, number);
  await second.open('/log-period');
  await settled(second);
  await second.tap(/^13 خرداد 1405/);

  // A period of an older month, and a day that may belong to it.
  await road.enter(phone, number);
  await tap('تقویم');
  await growsUpwards(phone.page);
  await tap('نمای سال');
  await tap('باز کردن فروردین 1405');
  await tap('ویرایش تاریخ‌های پریود');
  await settled(phone);
  for (const day of [15, 16, 17, 18, 29]) await tap(`${day} فروردین 1405`);
  await tap('ذخیره');
  await sees('29 فروردین ادامهٔ پریود قبلی بود یا شروع تازه؟');
  await tap('ادامهٔ قبلی');
  await control(/^29 فروردین 1405، پریود ثبت‌شده/).waitFor();
  assert.deepEqual(await starts(), ['2026-04-04', '2026-05-02', '2026-05-30']);

  // It began a day later than she thought, and is still a period of its own.
  await tap('امروز');
  await tap('ویرایش تاریخ‌های پریود');
  await tap(/^9 خرداد 1405/);
  await tap('ذخیره');
  await control(/^10 خرداد 1405، پریود ثبت‌شده، روز 1 چرخه/).waitFor();
  assert.deepEqual(await starts(), ['2026-04-04', '2026-05-02', '2026-05-31']);

  await tap('بستن');
  await tap('دیدن تاریخچه چرخه');
  await tap('چرخه قبلی، شروع از 15 فروردین');
  await tap('این چرخه استثنایی بود؛ از محاسبه کنار بگذار');
  await control('برگرداندن چرخه به محاسبات').waitFor();
  await tap('بازگشت');
  await sees('کنارگذاشته‌شده از پیش‌بینی به انتخاب تو');

  // The other phone knows nothing of all this, and undoes none of it.
  await second.tap('ذخیره');
  await second.sees(/سابقهٔ پریود تغییر کرده است/);
  await second.tap('لغو');
  await second.tap('خروج بدون ذخیره');
  await second.page.waitForURL(/today/);
  assert.deepEqual(await starts(), ['2026-04-04', '2026-05-02', '2026-05-31']);
});

/** Near the top a year is added above, and the month in view stays where it is. */
async function growsUpwards(page: Page) {
  const list = page.getByTestId('calendar-month-list');
  await list.evaluate((months) => {
    months.scrollTop = 264;
  });
  await page.getByRole('heading', { name: 'اردیبهشت 1404' }).waitFor({ state: 'attached' });
  // One after the other: side by side, both would put the tour away, and one would tap a day.
  const frame = await list.boundingBox();
  const month = await page.getByRole('heading', { name: 'تیر 1404' }).boundingBox();
  assert.equal(Math.round((month?.y ?? 0) - (frame?.y ?? 0)), 215);
}
