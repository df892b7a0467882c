import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';

/** Today is 20 Khordad 1405, day 11 of a cycle of 28 days. */
journey('turning the ring, and a few minutes of stories', async (road) => {
  const today = tehranDateKey(road.clock.now());
  const person = await settle(road, { periods: regularPeriods(today, 10, 6) });
  // Slides wait for her where less motion is wanted.
  const phone = await road.phone({ reducedMotion: 'reduce' });
  const { page, control, tap, drag, sees } = phone;
  await road.enter(phone, person.phone);
  // Put away in the middle of a drag, the tour would end it.
  await page.removeLocatorHandler(phone.tourEnd);
  await phone.tourEnd.click();

  const ring = page.getByRole('slider');
  const shows = (day: number, words: string) =>
    page.getByRole('slider', { name: new RegExp(`^روز ${day} چرخه، .*${words}`) }).waitFor();
  await shows(11, 'امروز، 20 خرداد؛ باروری تخمینی');
  const side = (await ring.boundingBox())?.width ?? 0;
  /** On a day's place, or nearer to the centre. */
  const on = (day: number, radius = 0.4) => {
    const angle = ((day - 1) / 28) * 2 * Math.PI;
    const x = side * (0.5 + radius * Math.sin(angle));
    return { position: { x, y: side * (0.5 - radius * Math.cos(angle)) } };
  };

  await ring.click(on(14));
  await shows(14, 'تخمک‌گذاری تخمینی');
  await sees('برای روزهای آینده نمی‌شود پریود یا علائم ثبت کرد.');
  assert(await control('علائم').isDisabled());
  await ring.click(on(20, 0.25));
  await ring.press('ArrowLeft');
  await shows(13, 'باروری تخمینی');

  // Over the top, and for a while off the ring.
  await ring.hover(on(13));
  await page.mouse.down();
  for (const day of [18, 23, 27]) await ring.hover(on(day, 0.48));
  await ring.hover(on(2));
  await shows(13, 'باروری تخمینی');
  await page.mouse.up();
  await shows(2, 'خون‌ریزی ثبت‌شده');
  await tap('ویرایش پریود');
  await page.waitForURL(/log-period\?date=2026-06-01/);
  await page.goBack();
  await tap('بازگشت به امروز');
  await shows(11, 'امروز');

  // Upwards along the ring a finger turns it, and doesn't scroll the page.
  const corner = await ring.boundingBox();
  assert(corner);
  const [from, to] = [on(8), on(5)].map(({ position }) => ({
    x: corner.x + position.x,
    y: corner.y + position.y,
  }));
  assert(from && to);
  await drag(from, to);
  await shows(5, '');

  // Or the story would go on by itself, on a slow machine before she does.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await tap(/3 بخش کوتاه$/);
  await page.waitForURL(/\/story/);
  const part = (number: number) => page.getByLabel(`بخش ${number} از 3`).waitFor();
  await part(1);
  await tap('بخش بعدی');
  await part(2);
  await tap('بخش قبلی');
  await part(1);
  await tap('بستن');
  await page.waitForURL(/today/);
  await tap(/خوانده‌شده$/);
  await part(1);
  await drag({ x: 200, y: 300 }, { x: 200, y: 600 });
  await page.waitForURL(/today/);

  for (const tab of ['گزارش', 'پروفایل']) await tap(tab);
  await page.goBack();
  await page.waitForURL(/today/);

  // Today is whole, with all its icons, before the file with the other screens is there.
  await page.route(/laterScreens/, (file) => file.abort());
  await page.reload();
  await sees('برای خواندن');
  await control(/دقیقه مطالعه/).waitFor();
  assert.equal(await page.locator('path:not([d])').count(), 0);
});
