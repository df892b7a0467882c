import assert from 'node:assert/strict';
import { answerTicket } from 'backend/support/store';
import { journey } from './support/journey';
import { people } from './support/people';

journey('help is searched, support is asked, and its answer is read', async (road) => {
  const person = await people.empty(road);
  const phone = await road.phone();
  await road.enter(phone, person.phone);
  await phone.open('/help');
  await phone.page.getByLabel('مثلاً: ویرایش تاریخ پریود').fill('قفل');
  await phone.tap(/^قفل برنامه چطور کار می‌کند؟/);
  await phone.tap('نه');
  await phone.tap('انجامش دادم ولی درست نشد');
  await phone.tap('پیام به پشتیبانی');

  // The article belongs to privacy, which is no topic of its own.
  await phone.tap('خطا یا مشکل فنی');
  const text = 'رمز را درست می‌زنم ولی باز نمی‌شود.';
  await phone.page.getByLabel('متن پیام به پشتیبانی').fill(text);
  await phone.tap('بازگشت');
  await phone.tap('ادامه ویرایش');
  let arrive = () => {};
  const onItsWay = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await phone.page.route('**/support/tickets', (route) => onItsWay.then(() => route.continue()));
  await phone.tap('فرستادن');
  // Words written now would not arrive.
  assert.equal(await phone.page.getByLabel('متن پیام به پشتیبانی').isEditable(), false);
  // What she opens meanwhile stays until she is back.
  await phone.tap(/^صفحه باز نمی‌شود یا خطای اتصال می‌بینم/);
  const sent = phone.page.waitForResponse('**/support/tickets');
  arrive();
  await sent;
  await phone.sees('چیزی که نوشته بودم چه می‌شود؟');
  await phone.tap('بازگشت');
  await phone.sees(/^پیامت با شمارهٔ \d+ فرستاده شد/);

  const { tickets } = (await person.call('GET /v1/me/support/tickets')).body;
  const [ticket] = tickets;
  assert.equal(ticket.preview, text);
  const answer = { body: 'از حساب خارج شو و دوباره وارد شو.', helpArticleId: 'app-lock' };
  await answerTicket(road.pool, ticket.number, answer, road.clock.now());

  await phone.open('/profile');
  await phone.tap(/^پشتیبانی 1 پاسخ تازه/);
  await phone.tap(/^درخواست‌های من/);
  await phone.tap(/پشتیبانی جواب داده/);
  await phone.sees(answer.body);
  await phone.tap('مشکلم حل شد');
  await phone.sees('بسته شده');
});
