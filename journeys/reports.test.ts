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
  await phone.tap('رفتن به ثبت‌ها');
  await phone.tap('گزارش برای پزشک');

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
  assert.match(page, /5 چرخهٔ کامل؛ طول چرخه از 28 تا 28 روز/);
  assert.match(page, /خوابم سبک بود/);
});
