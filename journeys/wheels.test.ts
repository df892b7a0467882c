import assert from 'node:assert/strict';
import { settle } from 'backend/testPerson';
import type { Locator } from 'playwright-core';
import { journey } from './support/journey';
import { type Phone, settled } from './support/phone';

const ROW_HEIGHT = 52;

async function middleOf(place: Locator) {
  const box = await place.boundingBox();
  assert(box);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Flicks a wheel and presses the button while it still turns; gives the row on which it rests. */
async function flickAndConfirm(phone: Phone, wheel: RegExp, button: string): Promise<number> {
  await settled(phone);
  const scroll = phone.page.getByRole('group', { name: wheel }).locator('[tabindex="0"]');
  const rest = scroll.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        element.addEventListener('scrollend', () => resolve(element.scrollTop));
      }),
  );
  const { x, y } = await middleOf(scroll);
  await phone.drag({ x, y: y + 60 }, { x, y: y - 60 }, await middleOf(phone.control(button)));
  return Math.round((await rest) / ROW_HEIGHT);
}

journey(
  'a wheel that still turns when she confirms it counts as it comes to rest',
  async (road) => {
    const { phone: number, call } = await settle(road);
    const answers = async () => (await call('GET /v1/me/onboarding')).body.answers;
    const phone = await road.phone();
    await road.enter(phone, number);

    await phone.open('/complete-profile?task=body');
    const weight = 30 + (await flickAndConfirm(phone, /^وزن/, 'ذخیره و پایان'));
    assert.notEqual(weight, 60);
    await phone.eventually(async () => assert.equal((await answers()).weightKg, weight));

    await phone.open('/experience-switch?mode=pregnancy');
    await phone.tap('هفته و روز بارداری را می‌دانم');
    const weeks = await flickAndConfirm(phone, /^هفته‌های کامل‌شده/, 'ادامه');
    assert.notEqual(weeks, 0);
    await phone.tap('رد کردن');
    await phone.tap('رد کردن');
    await phone.sees(`${weeks} هفته و 0 روز (تخمینی)`);
  },
);
