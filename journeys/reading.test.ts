import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';
import { people } from './support/people';

journey('an article from Today, saved, read and found again', async (road) => {
  const { phone: number } = await settle(road, { periods: regularPeriods('2026-06-10', 11, 6) });
  const phone = await road.phone();
  const { page, control, tap, sees } = phone;
  await road.enter(phone, number);

  const title = 'چرخه قاعدگی چگونه کار می‌کند؟';
  const article = new RegExp(`^${title}`);
  await tap(article);
  await tap('ذخیره مقاله');
  await control('حذف از ذخیره‌شده‌ها').waitFor();
  await tap('در این مطلب');
  const report = page.waitForResponse(
    (reply) =>
      reply.url().includes('/reading/history/') && reply.request().postDataJSON()?.progress > 0,
  );
  await tap('رفتن به منابع');
  await report;

  // Read to its last line, it makes room for the next on Today, with or without the button there.
  const atItsEnd = page.waitForResponse(
    (reply) => reply.request().postDataJSON()?.progress === 99 && reply.ok(),
  );
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 100_000);
  await atItsEnd;
  await tap('بازگشت');
  await phone.eventually(async () => assert.equal(await control(article).count(), 0));
  await phone.open('/reading-history');
  await sees(/^[1-9]\d?% مطالعه شده/);
  await phone.open('/bookmarks');
  await tap(article);
  await tap('پایان مطالعه');
  await control('خوانده‌شده').waitFor();
  await tap('بازگشت');
  await tap(`حذف از ذخیره‌ها: ${title}`);
  await sees('هنوز چیزی اینجا ذخیره نکرده‌ای');

  await phone.open('/reading-history');
  await sees('100% مطالعه شده');
  await tap(`حذف از سابقه: ${title}`);
  await sees('هنوز مقاله‌ای نخوانده‌ای');
});

journey('a learning path, from its first lesson to the question at its end', async (road) => {
  const { phone: number } = await settle(road);
  const phone = await road.phone();
  const { page, control, tap, sees } = phone;
  await road.enter(phone, number);

  await phone.open('/insights');
  await tap('مسیرها');
  await tap('هفته‌های اول با نوزاد، 2 درس');
  await tap('شروع درس 1');
  const { x = 0, y = 0 } = (await control('خواندم؛ درس بعد').boundingBox()) ?? {};
  await tap('خواندم؛ درس بعد');
  // A tap too many does not end the lesson that has just come.
  await page.waitForTimeout(150);
  await page.touchscreen.tap(x + 20, y + 20);
  await tap('خواندم؛ پایان مسیر');
  await sees('2 درس از 2 خوانده شده');
  await control('مرور درس اول').waitFor();
  await tap('فقط اگر نتوانی شیر بدهی');
  await tap('بررسی پاسخ');
  await sees('پاسخ را دوباره مرور کن');
});

journey('a card for a week leads to its reading, whatever she looked at since', async (road) => {
  const { phone: number } = await people.pregnant(road, tehranDateKey(road.clock.now()));
  const phone = await road.phone();
  const { tap, sees } = phone;
  await road.enter(phone, number);

  await tap('هفته 21، مطالب این هفته');
  await tap('هفته 23 بارداری');
  await tap('کتابخانهٔ من');
  await tap('امروز');
  await tap('هفته 21، مطالب این هفته');
  await sees('هفتهٔ انتخاب‌شده / هفته 21');
});
