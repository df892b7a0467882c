import { settle } from 'backend/testPerson';
import { journey } from './support/journey';
import { answered, newTab, settled } from './support/phone';

journey('signing in with a wrong code and a connection that comes and goes', async (road) => {
  const number = '+989121234567';
  const { page, tap, sees, open } = await road.phone();
  // The field takes the next code once it is empty again.
  const enterCode = (code: string) =>
    page.getByLabel('کد تأیید', { exact: true }).and(page.locator('[value=""]')).fill(code);

  await open('/calendar');
  await page.waitForURL(/login/);
  await page.getByLabel('شماره موبایل').fill('۰۹۱۲ ۱۲۳ ۴۵۶۷');
  await page.context().setOffline(true);
  await tap('ارسال کد تأیید');
  await sees('ورود انجام نشد');
  await tap('باشه');
  await page.context().setOffline(false);
  // She reads the terms while the code is on its way, and is not torn away from them.
  let arrive = () => {};
  const onItsWay = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route('**/otp/request', (route) => onItsWay.then(() => route.continue()));
  await tap('ارسال کد تأیید');
  await tap(/^باز کردن شرایط/);
  await page.waitForURL(/legal/);
  const answered = page.waitForResponse('**/otp/request');
  arrive();
  await answered;
  await page.waitForTimeout(300);
  await tap('بازگشت');
  await page.waitForURL(/verify/);

  const code = road.codes.get(number) ?? '';
  await enterCode(code === '1111' ? '2222' : '1111');
  await sees(/کد واردشده درست نیست/);

  // The code is accepted and spent, but who she is can't be read yet.
  await page.route('**/v1/me', (request) => request.abort());
  await enterCode(code);
  await sees(/ارتباط برقرار نشد/);
  await page.unroute('**/v1/me');
  await enterCode(code);
  await sees('کلوا را برای خودت استفاده می‌کنی؟');

  await page.route('**/v1/**', (request) => request.abort());
  await page.reload();
  await sees(/برنامه آماده نشد/);
  await page.unroute('**/v1/**');
  await tap('تلاش دوباره');
  await sees('کلوا را برای خودت استفاده می‌کنی؟');
});

journey('tabs of one browser renew her session side by side, and stay signed in', async (road) => {
  const { phone: number } = await settle(road);
  const phone = await road.phone();
  await road.enter(phone, number);
  const tabs = [phone, await newTab(phone), await newTab(phone)];
  for (const tab of tabs) await tab.open('/today');
  for (const { page } of tabs) await answered(page);
  for (const _morning of [1, 2]) {
    const { now } = road.clock;
    road.clock.now = () => new Date(now().getTime() + 24 * 60 * 60_000);
    await Promise.all(tabs.map((tab) => tab.nextMorning()));
    for (const { page } of tabs) await answered(page);
  }
  for (const { page, sees, open } of tabs) {
    await open('/account');
    await sees('0912 000 0001');
    await answered(page);
  }
});

journey(
  'whoever signs in after somebody else meets neither her lock nor her open form',
  async (road) => {
    const { phone: first } = await settle(road);
    const { phone: second } = await settle(road);
    const phone = await road.phone();
    await road.enter(phone, first);
    await phone.open('/app-lock');
    await phone.tap('قفل برنامه');
    for (const digit of '12341234') await phone.tap(digit);
    await phone.tap('بازگشت');
    await settled(phone);
    await phone.tap('علائم');
    await phone.tap('آرام');

    // Her sign-in runs out, and her sister comes.
    await road.pool.query('DELETE FROM sessions');
    const tab = await newTab(phone);
    await road.enter(tab, second);
    for (const { page, tap } of [phone, tab]) {
      await page.waitForURL(/today/);
      await tap('پروفایل');
      await page.waitForURL(/profile/);
    }
  },
);

journey(
  'what she typed while her sign-in ran out is there again once she is back',
  async (road) => {
    const { phone: number } = await settle(road);
    const phone = await road.phone();
    const { page, control, tap } = phone;
    await road.enter(phone, number);
    await tap('علائم');
    await tap('آرام');
    await road.pool.query('DELETE FROM sessions');
    await tap('ذخیره');
    await tap(/^ورودت به حساب تمام شده/);
    await page.getByLabel('شماره موبایل').fill(number.replace('+98', ''));
    await tap('ارسال کد تأیید');
    await page.waitForURL(/verify$/);
    await page.getByLabel('کد تأیید', { exact: true }).fill(road.codes.get(number) ?? '');
    await page.waitForURL(/today/);
    await tap('علائم');
    await control('آرام').and(page.locator('[aria-checked=true]')).waitFor();
  },
);
