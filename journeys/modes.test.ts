import assert from 'node:assert/strict';
import { addDateDays, tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';
import { people } from './support/people';

journey('a test and a weight are logged from the Today of their mode', async (road) => {
  const today = tehranDateKey(road.clock.now());
  const trying = await people.trying(road, today);
  const phone = await road.phone();
  await road.enter(phone, trying.phone);
  await phone.tap('روز قبل');
  await phone.tap('تست');
  // The first group holds the ovulation tests.
  await phone.page.getByRole('checkbox', { name: 'مثبت' }).first().click();
  await phone.tap('بستن');
  await phone.page.getByLabel('تست تخمک‌گذاری مثبت، 19 خرداد').waitFor();

  const pregnant = await people.pregnant(road, today);
  const other = await road.phone();
  await road.enter(other, pregnant.phone);
  await other.sees('20 هفته و 3 روز · امروز');
  // Its page has drawn her week, under the server's rules for scripts.
  await other.page.frameLocator('iframe').locator('[data-kind=fetal]').waitFor();
  await other.tap('وزن');
  await other.tap('ویرایش وزن');
  const field = other.page.getByLabel('وزن به کیلوگرم');
  await field.fill('۶۵٫۲');
  // What can't be saved is said, and stays in the field for another try.
  await other.page.context().setOffline(true);
  await other.tap('ذخیره وزن');
  await other.sees('ذخیره انجام نشد. دوباره امتحان کن.');
  await other.page.context().setOffline(false);
  await other.tap('ذخیره وزن');
  await other.sees('65.2');
  // Nor does a sheet that she closes drop what she typed.
  await other.tap('ویرایش وزن');
  await field.fill('65,4');
  await other.tap('بستن');
  await other.sees('2 علامت · وزن 65.4 کیلوگرم · 1 دارو یا مکمل');

  const { entry } = (await trying.call(`GET /v1/me/daily/${addDateDays(today, -1)}`)).body;
  assert.deepEqual(entry.symptoms, ['آبکی', 'رابطه بدون محافظت', 'تست تخمک‌گذاری مثبت']);

  // The fertile days are told as they are drawn.
  await phone.open('/analysis');
  await phone.page.getByRole('img', { name: 'باروری: 6 روز' }).waitFor();
});
