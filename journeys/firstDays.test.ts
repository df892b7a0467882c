import assert from 'node:assert/strict';
import { journey } from './support/journey';
import { type Phone, settled } from './support/phone';

/** Answers the questions of somebody who follows her cycle; today is 20 Khordad 1405. */
async function answerSetup({ page, tap, sees }: Phone) {
  await tap(/^پیگیری پریود/);
  await tap('ادامه');
  await tap('1380');
  await tap('تأیید و ادامه');
  await sees('چرخه‌ات را با ثبت‌های خودت مرور کن');
  await tap('ادامه');
  await tap('رد کردن');
  await tap('بله');
  await tap('ادامه');
  await tap('1 خرداد 1405');
  await tap('ادامه');
  await sees('پریودت معمولاً چند روز طول می‌کشد؟');
  await tap('تأیید و ادامه');
  await sees('چرخه‌ات معمولاً چند روز طول می‌کشد؟');
  await tap('تأیید و ادامه');
  for (const question of [/روش جلوگیری/, /وضعیت سلامت/, /بخوانی/]) {
    await sees(question);
    await tap('رد کردن');
  }

  // She comes back the next morning, to where she was.
  await sees('اطلاعاتت را مرور کن');
  await page.reload();
  await sees('اطلاعاتت را مرور کن');
  await sees('پریود بعدی (تخمینی): 29 خرداد');
  await tap('ادامه');
  await sees('برآورد وضعیت امروز');
  await tap('ادامه');
  await tap('فعلاً نه');
  await tap('شروع');
}

/** What the phone keeps, by name. */
const keptOn = ({ page }: Phone) =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        indexedDB.open('kelva').onsuccess = ({ target }) => {
          const { result } = target as IDBOpenDBRequest;
          const keys = result.transaction('values').objectStore('values').getAllKeys();
          keys.onsuccess = () => resolve(keys.result);
        };
      }),
  );

journey('the first days, from the first start to a second phone', async (road) => {
  const number = '+989121234567';
  await road.passDays(-1);
  const phone = await road.phone();
  const { page, tap, sees } = phone;

  await phone.open('/');
  await tap('بزن بریم');
  await page.waitForURL(/login/);
  await road.enter(phone, number);
  await tap('بله، برای خودم');
  await tap('ادامه');
  // What she takes by mistake and puts right on another day leaves nothing behind.
  await tap(/^پیگیری بارداری/);
  await tap('ادامه');
  await sees('چه سالی به دنیا آمدی؟');
  await road.passDays(1);
  await page.reload();
  await tap('بازگشت');
  await answerSetup(phone);
  await sees('حدود 9 روز تا پریود بعدی');

  // A second phone has the editor open before anything is saved here.
  const second = await road.phone();
  await road.enter(second, number);
  await second.tap('ثبت پریود');
  await settled(second);
  await second.tap(/^2 خرداد 1405/);

  await tap('ثبت پریود');
  await settled(phone);
  for (const day of [2, 3, 12]) await tap(new RegExp(`^${day} خرداد 1405`));
  await tap('ذخیره');
  await sees('12 خرداد ادامهٔ پریود قبلی بود یا شروع تازه؟');
  await tap('شروع تازه');
  await page.waitForURL(/today/);
  await sees(/پریود بعدی/);

  await second.tap('ذخیره');
  await second.sees(/سابقهٔ پریود تغییر کرده است/);
  await tap('تقویم');
  await sees('خرداد 1405');

  await phone.open('/health-profile');
  await phone.control('آخرین پریود 12 خرداد 1405').waitFor();

  await phone.open('/profile');
  await tap('خروج از حساب');
  await page.waitForURL(/login/);
  // The last things are put away while the sign-in page already stands there.
  await phone.eventually(async () =>
    assert.deepEqual(await keptOn(phone), ['quorel.app-updates.v1', 'quorel.device']),
  );
  await road.enter(phone, number);
  await page.waitForURL(/today/);
  await tap('ثبت پریود');
  await tap(/^12 خرداد 1405.*/);
});
