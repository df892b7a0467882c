import assert from 'node:assert/strict';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';
import { people } from './support/people';
import { settled } from './support/phone';

journey('a first look around, with the tours and a word of help', async (road) => {
  const person = await people.regular(road, tehranDateKey(road.clock.now()));
  const phone = await road.phone();
  const { page, tap, sees, tourEnd } = phone;
  await page.removeLocatorHandler(tourEnd);
  await road.enter(phone, person.phone);

  // What lies in the light can be used, and using it leads on.
  await sees('روز را انتخاب کن');
  await page.getByRole('slider').click({ position: { x: 186, y: 24 } });
  await sees('بقیهٔ بخش‌ها اینجاست');
  await tap('پروفایل');
  await tourEnd.waitFor({ state: 'detached' });
  await tap('امروز');
  await sees('2 از 2');
  await tap('بستن راهنما');

  // Asked for again, the tour begins at its beginning.
  await tap('پروفایل');
  await tap(/^راهنما/);
  await tap('نمایش دوبارهٔ نکته‌های صفحه‌ها');
  await tap('بازگشت');
  await tap('امروز');
  await sees('1 از 2');
  await tap('رد کردن راهنما');

  await tap('تقویم');
  await sees('روی هر روز بزن');
  await page.keyboard.press('Escape');
  await tourEnd.waitFor({ state: 'detached' });
  assert.match(page.url(), /calendar/);

  // Once seen, they stay away.
  await page.reload();
  await tap('بستن');
  await tap('توضیح رنگ‌های حلقه');
  assert.equal(await tourEnd.count(), 0);
  await tap('خواندن راهنمای کامل');
  await sees('رنگ‌ها و نشانه‌های حلقه');

  // It leads back to Today itself, and not to a second one on top.
  await tap('رفتن به امروز');
  await page.waitForURL(/today/);
  assert.equal(await page.locator('[role=tablist]').count(), 1);
});

journey('urgent advice puts off the tours, whatever she logs meanwhile', async (road) => {
  const person = await people.menopause(road, tehranDateKey(road.clock.now()));
  const phone = await road.phone();
  await phone.page.removeLocatorHandler(phone.tourEnd);
  await road.enter(phone, person.phone);
  await phone.open('/log-period');
  await settled(phone);
  assert.equal(await phone.tourEnd.count(), 0);
  await phone.open('/today');
  await phone.tap('علائم');
  await phone.page.waitForURL(/symptoms/);
  await road.passDays(1);
  await phone.open('/today');
  await phone.sees('بقیهٔ بخش‌ها اینجاست');
});
