import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { CycleSnapshot } from 'domain/api/cycle';
import { besideAdvice } from 'domain/life/bleeding';
import { meaningOf } from 'domain/life/meanings';
import { journey } from './support/journey';
import { live, stages } from './support/lives';
import { answered, type Phone } from './support/phone';

/** Words that expect a period, or miss one. */
const forecast = /(روز|هفته) تا پریود|پریود بعدی (حدود|همین)|شروع تخمینی پریود|دیرتر از تخمین/;
const pregnancies = ['pregnant', 'due', 'overdue', 'pastTerm'];
const PATIENCE_MS = 30_000;

/** What a page says, once it is loaded and all the words are there or have had their time. */
async function read({ page, open }: Phone, path: string, words: string[]): Promise<string> {
  await open(path);
  await page.locator('#kelva-splash').waitFor({ state: 'detached' });
  await answered(page);
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const shown = (await page.locator('#root').textContent()) ?? '';
    // Words that stay together on one line are joined by another space.
    const text = shown.replaceAll('\u00a0', ' ');
    if (Date.now() > end || words.every((each) => text.includes(each))) return text;
    await page.waitForTimeout(100);
  }
}

describe('every page says the same of her life', { concurrency: 4 }, () => {
  for (const stage of stages)
    journey(stage, async (road) => {
      const person = await live(road, stage);
      const reply = await person.call('GET /v1/me/cycle');
      const { life, periodDays, prediction }: CycleSnapshot = reply.body;
      assert.equal(life.stage, stage);

      const { insteadOfForecast, actNow, bleeding } = meaningOf(stage);
      const hasBled = periodDays.includes(prediction.generatedOn);
      // A pregnancy has pages of its own, on which nobody looks for a forecast.
      const instead = pregnancies.includes(stage) ? null : insteadOfForecast;
      // Said once: where she bleeds, the advice stands above.
      const rest = hasBled && instead ? besideAdvice(instead) : instead;
      const places: Record<string, (string | null | undefined)[]> = {
        '/today': [actNow, hasBled ? bleeding.advice : null, rest],
        '/log-period': [bleeding.advice],
        // An empty report says what it needs itself.
        '/analysis': [actNow, stage === 'beginning' ? null : instead],
        '/insights': [actNow],
        '/calendar': [],
      };
      const phone = await road.phone();
      await road.enter(phone, person.phone);
      for (const [path, given] of Object.entries(places)) {
        const words = given.filter((each) => typeof each === 'string');
        const text = await read(phone, path, words);
        for (const each of words) assert.ok(text.includes(each), `${path} lacks: ${each}`);
        if (insteadOfForecast) assert.doesNotMatch(text, forecast, path);
      }
      // The calendar, opened last, foresees a period in what it calls its days.
      const foreseen = phone.page.getByLabel('پریود تخمینی');
      if (insteadOfForecast) assert.equal(await foreseen.count(), 0);
    });
});
