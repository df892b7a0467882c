import assert from 'node:assert/strict';
import { regularPeriods, settle } from 'backend/testPerson';
import type { CycleSnapshot } from 'domain/api/cycle';
import { tehranDateKey } from 'domain/dateKeys';
import { journey } from './support/journey';

journey(
  'replies of another release and faults in a page leave the rest of the app',
  async (road) => {
    const today = tehranDateKey(road.clock.now());
    const person = await settle(road, { periods: regularPeriods(today, 11, 6) });
    const phone = await road.phone();
    const { page, control, tap, sees, open } = phone;
    await road.enter(phone, person.phone);
    const answerWith = (change: (snapshot: CycleSnapshot) => object) =>
      page.route('**/v1/me/cycle', async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, json: change(await response.json()) });
      });
    const said = () => road.errors.splice(0).join('\n');

    await answerWith((snapshot) => ({ ...snapshot, life: { stage: 'newer' } }));
    await open('/today');
    await sees(/کلوا را به‌روز کن/);

    await answerWith(({ life, ...older }) => older);
    await open('/today');
    await sees('دریافت چرخه انجام نشد');
    assert.match(said(), /cycle lacks reply.life/);

    await answerWith(({ history, ...rest }) => ({
      ...rest,
      history: history.map((cycle) => ({ ...cycle, start: 'no day' })),
    }));
    await open('/analysis');
    await sees('این صفحه باز نشد');
    assert.match(said(), /Error/);
    await tap('پروفایل');
    await sees('حساب، سلامت و انتخاب‌های تو');
    await page.unrouteAll();
    await tap('گزارش');
    await tap('تلاش دوباره');
    await control('تلاش دوباره').waitFor({ state: 'detached' });
  },
);
