import { testBackend } from 'backend/testBackend';
import { tehranDateKey } from 'domain/dateKeys';
import { people } from 'journeys/support/people';
import { enter, newPhone, type Phone } from 'journeys/support/phone';
import type { BrowserContextOptions } from 'playwright-core';

export const webFolder = process.env.WEB_DIR ?? 'app/dist';

/** A phone on which somebody with five years of periods looks at Today. */
export async function signedInPhone(options?: BrowserContextOptions): Promise<Phone> {
  const backend = await testBackend({ WEB_DIR: webFolder });
  backend.clock.now = () => new Date();
  const person = await people.years(backend, tehranDateKey());
  const phone = await newPhone(backend.address, 0, [], options);
  await enter(phone, person.phone, backend.codes);
  await phone.sees('امروزت، اینجا');
  await settled(phone);
  return phone;
}

/** Waits until nothing moves any more, and puts away the tour of a screen that is new to her. */
export async function settled({ page }: Phone): Promise<void> {
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(2000);
  // Not by a click: a phone has no mouse, which would have to be followed in every frame.
  await page.locator('body').tap({ trial: true });
}

/** Makes the page's processor so many times slower. */
export async function slowDown(page: Phone['page'], rate: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  return session;
}
