import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import { journey } from './support/journey';
import { newTab } from './support/phone';

journey('the app lock outlives her health data, and ends with a sign-out', async (road) => {
  const periods = regularPeriods('2026-06-10', 11, 3);
  const { phone: number, call } = await settle(road, { periods });
  const phone = await road.phone();
  const { page, tap, sees, open } = phone;
  const enterPin = async (pin: string) => {
    for (const digit of pin) await tap(digit);
  };

  const second = await road.phone();
  await road.enter(second, number);
  await second.open('/complete-profile?task=interests');
  await second.tap('سلامت خواب');

  await road.enter(phone, number);
  const tab = await newTab(phone);
  await tab.open('/today');
  await open('/app-lock');
  await tap('قفل برنامه');
  await enterPin('1234');
  await enterPin('4321');
  await sees('دو رمز یکی نبودند. از اول وارد کن.');
  await enterPin('1234');
  await enterPin('1234');
  await sees('روشن');
  await tab.sees('کلوا قفل است');
  await tab.page.close();

  await open('/delete-health-data');
  await sees('کلوا قفل است');
  await enterPin('4321');
  await sees('رمز درست نیست. دوباره وارد کن.');
  await enterPin('1234');
  // All is deleted, and only the reply gets lost.
  await page.route('**/health-data/delete', (route) => route.fetch().then(() => route.abort()));
  await tap('پاک کردن داده‌های سلامت');
  await tap('پاک شود');
  await sees('کلوا را برای خودت استفاده می‌کنی؟');
  assert.deepEqual((await call('GET /v1/me/cycle')).body.periodDays, []);
  // Nothing bids her save again, over the setup, what she answered on the other phone.
  await second.tap('ذخیره و پایان');
  await second.tap('بله، برای خودم');

  await open('/delete-health-data');
  await sees('کلوا قفل است');
  await enterPin('1234');
  await tap('پاک کردن داده‌های سلامت');
  await sees('داده‌های سلامت پاک شوند؟');
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await page.context().setOffline(true);
  await tap('رمز را فراموش کرده‌ام');
  await tap('خروج از حساب');
  await sees('خروج انجام نشد');
  await tap('باشه');
  await page.context().setOffline(false);
  await tap('رمز را فراموش کرده‌ام');
  await tap('خروج از حساب');
  await page.waitForURL(/login/);
  // The question beneath the lock is gone, or nobody could sign in.
  await road.enter(phone, number);
  await sees('کلوا را برای خودت استفاده می‌کنی؟');
  await tap('بله، برای خودم');
});

journey('a medicine is found as she left it, also when its page is opened first', async (road) => {
  const { phone: number } = await settle(road);
  const phone = await road.phone();
  const { page, tap, sees, open } = phone;
  await road.enter(phone, number);
  await open('/reminders');
  await tap(/^یادآور قرص/);
  await tap('یادآور روزانه');
  await tap('نوع قرص ترکیبی');
  await tap('داروی دیگر');
  // A browser can't ring: what she chose is kept for later.
  await tap('یادآور روزانه');
  await tap('ذخیره یادآور');
  await page.waitForURL(/\/reminders/);
  await open('/pill-reminder');
  await sees('داروی دیگر');
});
