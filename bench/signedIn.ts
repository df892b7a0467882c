import { testBackend } from 'backend/testBackend';
import { tehranDateKey } from 'domain/dateKeys';
import { people } from 'journeys/support/people';
import { enter, newPhone, type Phone, settled } from 'journeys/support/phone';

export const webFolder = process.env.WEB_DIR ?? 'app/dist';

/** A phone on which somebody with five years of periods looks at Today. */
export async function signedInPhone(): Promise<Phone> {
  const backend = await testBackend({ WEB_DIR: webFolder });
  backend.clock.now = () => new Date();
  const person = await people.years(backend, tehranDateKey());
  const phone = await newPhone(backend.address, 0, []);
  await enter(phone, person.phone, backend.codes);
  await phone.sees('امروزت، اینجا');
  await settled(phone);
  return phone;
}

/** Makes the page's processor so many times slower. */
export async function slowDown(page: Phone['page'], rate: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  return session;
}
