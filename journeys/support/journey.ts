import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { type TestBackend, testBackend } from 'backend/testBackend';
import type { BrowserContextOptions } from 'playwright-core';
import { DAY_MS, enter, newPhone, type Phone } from './phone';

const pictures = join(tmpdir(), 'kelva-journeys');

type Road = TestBackend & {
  phone: (options?: BrowserContextOptions) => Promise<Phone>;
  enter: (phone: Phone, number: string) => Promise<void>;
  /** Days go by for everybody; a phone notices when it opens its next screen. */
  passDays: (days: number) => Promise<void>;
  /** What no phone should have said; whoever expects some of it takes it out. */
  errors: string[];
};

/**
 * One road through the app as a person walks it, against the real back end. An error that the page
 * does not catch or foresee fails it; a failure leaves pictures of every phone.
 */
export function journey(name: string, walk: (road: Road) => Promise<void>) {
  test(name, { timeout: 240_000 }, async () => {
    const backend = await testBackend({
      WEB_DIR: process.env.WEB_DIR ?? 'app/dist',
      OTP_RESEND_SECONDS: '0',
    });
    let offset = backend.clock.time.getTime() - Date.now();
    backend.clock.now = () => new Date(Date.now() + offset);

    const phones: Phone[] = [];
    const errors: string[] = [];
    const phone = async (options?: BrowserContextOptions) => {
      const made = await newPhone(backend.address, offset, errors, options);
      phones.push(made);
      return made;
    };
    const passDays = async (days: number) => {
      offset += days * DAY_MS;
      await Promise.all(phones.map((each) => each.passDays(days)));
    };
    try {
      const enterOn: Road['enter'] = (on, number) => enter(on, number, backend.codes);
      await walk({ ...backend, phone, enter: enterOn, passDays, errors });
      if (errors.length > 0) throw new Error(`The page failed: ${errors.join('\n')}`);
    } catch (failure) {
      mkdirSync(pictures, { recursive: true });
      for (const [index, { page }] of phones.entries()) {
        const path = join(pictures, `${name.replace(/\W+/g, '-')}-${index + 1}.png`);
        await page.screenshot({ path });
        console.log(`Picture of phone ${index + 1} at ${page.url()}: ${path}`);
      }
      if (errors.length > 0) console.log(errors.join('\n'));
      throw failure;
    } finally {
      await Promise.all(phones.map(({ page }) => page.context().close()));
    }
  });
}
