import assert from 'node:assert/strict';
import { journey } from './support/journey';

journey('a pregnancy is set up over a bad connection and on two phones', async (road) => {
  const { phone: number, call } = await road.signIn();
  const phone = await road.phone();
  const { page, tap, sees } = phone;
  await road.enter(phone, number);

  await tap('بله، برای خودم');
  await tap('ادامه');
  // The back end has what she chose, the phone doesn't know it, and she thinks better of it.
  const loseReply = () =>
    page.route('**/v1/me/onboarding', (route) => route.fetch().then(() => route.abort()), {
      times: 1,
    });
  await tap(/^پیگیری پریود/);
  await loseReply();
  await tap('ادامه');
  await tap('باشه');
  await tap(/^پیگیری بارداری/);
  await tap('ادامه');
  await tap('تأیید و ادامه');
  await sees('بارداری‌ات را هفته‌به‌هفته دنبال کن');
  await tap('ادامه');

  await tap('تاریخ احتمالی زایمان را دارم');
  await tap('ماه بعد');
  await tap('16 تیر 1405');
  await loseReply();
  await tap('ادامه');
  await tap('باشه');
  await tap('15 تیر 1405');
  await page.context().setOffline(true);
  await tap('ادامه');
  await tap('باشه');
  await page.context().setOffline(false);
  await sees('15 تیر 1405');
  await tap('ادامه');
  await sees('این اولین بارداری توست؟');
  await page.reload();
  await sees('این اولین بارداری توست؟');

  const second = await road.phone();
  await road.enter(second, number);
  await second.tap('بله');
  await second.tap('ادامه');
  await second.sees('دوست داری دربارهٔ چه چیزهایی بخوانی؟');

  await tap('نه');
  await tap('ادامه');
  await tap('دریافت اطلاعات تازه');
  await sees('دوست داری دربارهٔ چه چیزهایی بخوانی؟');
  await tap('رد کردن');
  await sees('36 هفته و 2 روز (تخمینی)');
  await tap('ادامه');
  await tap('یادآوری می‌خواهم');
  await tap('شروع');
  await page.waitForURL(/today/);
  // A browser refuses to remind her, and she is told.
  await sees(/یادآورها در برنامهٔ اندروید/);
  await tap('باشه');
  const weeks = page.getByRole('slider', { name: 'مرور هفته‌های بارداری' });
  await weeks.tap();
  await weeks.and(page.locator('[aria-valuenow="21"]')).waitFor();

  const { answers } = (await call('GET /v1/me/onboarding')).body;
  assert.equal(answers.firstPregnancy, 'yes');
  assert.deepEqual(answers.pregnancyDating, { method: 'due_date', date: '2026-07-06' });
});
