import assert from 'node:assert/strict';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';
import { people } from './support/people';

journey('her report, and what she takes to her doctor', async (road) => {
  const person = await people.regular(road, tehranDateKey(road.clock.now()));
  const phone = await road.phone();
  await road.enter(phone, person.phone);
  await phone.open('/analysis');
  await phone.sees('چرخهٔ تو در یک نگاه');
  await phone.tap('بازه: 6 چرخه');
  // A chip leads to its chapter also when the tip above them all is gone.
  await phone.tap('متوجه شدم');
  await phone.tap('رفتن به بدن');
  const chapter = phone.page.getByRole('heading', { name: 'بدن', exact: true });
  const top = async () => (await chapter.boundingBox())?.y ?? 0;
  await phone.eventually(async () => {
    const before = await top();
    await phone.page.waitForTimeout(200);
    assert.equal(await top(), before);
    assert.ok(before > 0 && before < 200, `The chapter stands at ${before}.`);
  });
  // At the doctor's there may be no connection.
  await phone.page.context().setOffline(true);
  await phone.tap('گزارش برای پزشک');

  // What she writes here is kept nowhere, so one tap must not drop it.
  await phone.page.getByLabel('دلیل مراجعه').fill('سردردهای ماهانه');
  await phone.tap('بازگشت');
  await phone.tap('ادامه ویرایش');

  await phone.tap('یادداشت‌های شخصی');
  await phone.sees('یادداشت صفحهٔ اول');
  // The browser's print dialog would stop the page here.
  const printed = phone.page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        new MutationObserver((changes) => {
          for (const { addedNodes } of changes)
            for (const node of addedNodes)
              if (node instanceof HTMLIFrameElement) resolve(node.srcdoc);
        }).observe(document.body, { childList: true });
      }),
  );
  await phone.tap('چاپ');
  const page = await printed;
  assert.match(page, /5 چرخهٔ کامل؛ طول چرخه 28 روز/);
  assert.match(page, /سردردهای ماهانه/);
  assert.match(page, /خوابم سبک بود/);
});
