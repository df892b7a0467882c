import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { testDatabase } from '../db/testDatabase';
import type { ApiError } from '../http/errors';
import { createCodes } from './codes';
import { rememberDevice } from './devices';
import { userOfPhone } from './users';

const database = await testDatabase();
after(() => database.close());

let time = Date.parse('2026-06-10T08:00:00Z');
const pass = (minutes: number) => {
  time += minutes * 60_000;
};
let sent = 0;
let isOut = false;
const texts = new Map<string, string>();
const codes = createCodes({
  pool: database.pool,
  clock: { now: () => new Date(time) },
  resendSeconds: 60,
  sendCode: async (phone, code) => {
    if (isOut) throw new Error('an outage, as the test wants it');
    sent += 1;
    texts.set(phone, code);
  },
});

let numbers = 0;
const newNumber = () => `+989${String(++numbers).padStart(9, '0')}`;

type Asked = { phone: string; challengeId: string; code: string };

async function ask(phone: string, address: string, deviceKey?: string): Promise<Asked> {
  const { challengeId } = await codes.request({ phone, deviceKey }, address);
  return { phone, challengeId, code: texts.get(phone) ?? '' };
}

const enter = (answer: Asked) => codes.answer(answer, async () => 'in');
const mistype = (answer: Asked) =>
  enter({ ...answer, code: answer.code === '0000' ? '1111' : '0000' }).then(
    () => assert.fail('a wrong code was taken'),
    (refusal: ApiError) => refusal.code,
  );

/** Undefined once the back end says to wait; after a siege of days for a day at most. */
const unlessRefused = (asking: Promise<Asked>) =>
  asking.catch((refusal: ApiError) => {
    assert.equal(refusal.status, 429);
    assert.ok((refusal.retryAt?.getTime() ?? Infinity) <= time + 24 * 3_600_000);
    return undefined;
  });

/** Guesses at as many numbers as a network is let; gives how many answers were heard. */
async function guessOn(address: () => string, number = newNumber): Promise<number> {
  let guesses = 0;
  for (;;) {
    const answer = await unlessRefused(ask(number(), address()));
    if (!answer) return guesses;
    // After five of them a code is dead.
    for (let tries = 0; tries < 5 && (await mistype(answer)) !== 'RATE_LIMITED'; tries += 1)
      guesses += 1;
  }
}

test('in a day a guesser gets nowhere, while 5,000 women share an address for an hour', async () => {
  let guesses = 0;
  let messages = 0;
  let women = 0;
  const waiting: Asked[][] = [];
  for (let minute = 0; minute < 24 * 60; minute += 1) {
    const before = sent;
    // Ever new addresses of one /48.
    guesses += await guessOn(() => `2001:db8:1:${minute.toString(16)}::${numbers.toString(16)}`);
    messages += sent - before;

    // Codes take two minutes, and every tenth woman needs three tries.
    const coming: Asked[] = [];
    for (let woman = 0; minute < 60 && woman < 84; woman += 1)
      coming.push(await ask(newNumber(), '10.0.0.1'));
    waiting.push(coming);
    for (const answer of (minute >= 2 && waiting.shift()) || []) {
      women += 1;
      for (let errors = 0; women % 10 === 0 && errors < 2; errors += 1) await mistype(answer);
      await enter(answer);
    }
    pass(1);
  }
  assert.ok(women >= 5000);
  assert.ok(guesses / 10_000 < 0.1, `${guesses} guesses`);
  assert.ok(messages < 1000, `${messages} messages`);
});

test('a guesser in a crowd keeps nobody from her code and gets into no more accounts', async () => {
  const address = '10.0.0.8';
  let guesses = 0;
  for (let minute = 0; minute < 30; minute += 1) {
    for (let number = 0; number < 20; number += 1) {
      const answer = await ask(newNumber(), address);
      for (let tries = 0; tries < 5 && (await mistype(answer)) !== 'RATE_LIMITED'; tries += 1)
        guesses += 1;
    }
    for (let woman = 0; woman < 80; woman += 1) await enter(await ask(newNumber(), address));
    pass(1);
  }
  assert.ok(guesses < 1500, `${guesses} guesses`);
});

test('an address that somebody spoiled lets people in again within the hour', async () => {
  const address = '10.0.0.2';
  const crowd = Array.from({ length: 100 }, async () => enter(await ask(newNumber(), address)));
  await Promise.all(crowd);
  const early = await ask(newNumber(), address);
  assert.ok((await guessOn(() => address)) > 100);
  assert.equal(await unlessRefused(ask(newNumber(), address)), undefined);
  assert.equal(await enter(early), 'in', 'a code that was sent may be answered');
  assert.ok((await guessOn(() => address)) < 5);
  pass(60);
  for (let women = 0; women < 50; women += 1) await enter(await ask(newNumber(), address));
});

test('an answer that has to wait for others costs her no try', async () => {
  const address = '10.0.0.9';
  const crowd = await Promise.all(Array.from({ length: 150 }, () => ask(newNumber(), address)));
  const hers = await ask(newNumber(), address);
  await mistype(hers);
  await guessOn(() => address);
  for (let tries = 0; tries < 5; tries += 1)
    await assert.rejects(enter(hers), { code: 'RATE_LIMITED' });
  await Promise.all(crowd.map(enter));
  assert.equal(await enter(hers), 'in');
});

test('whoever tries one number all day neither gets in nor keeps its owner out', async () => {
  const hers = newNumber();
  let guesses = 0;
  for (let minute = 0; minute < 24 * 60; minute += 5) {
    for (let network = 0; network < 15; network += 1)
      guesses += await guessOn(
        () => `10.0.3.${network}`,
        () => hers,
      );
    if (minute % 240 === 235) {
      const answer = await ask(hers, `10.0.4.${minute}`);
      for (const _error of [1, 2]) assert.equal(await mistype(answer), 'OTP_INVALID_OR_EXPIRED');
      await enter(answer);
    }
    pass(5);
  }
  assert.ok(guesses < 150, `${guesses} guesses`);
  // Even at home with him she waits for no more than an hour, once he has stopped.
  pass(60);
  await enter(await ask(hers, '10.0.3.0'));
});

test('a siege of thirty days hardly ever gets in, and ends when she signs in anywhere', async () => {
  for (const [networks, most] of [
    [1, 100],
    [60, 300],
  ] as const) {
    const hers = newNumber();
    const userId = await userOfPhone(database.pool, hers, new Date(time));
    const deviceKey = await rememberDevice(database.pool, userId);
    let guesses = 0;
    for (let hour = 0; hour < 30 * 24; hour += 6) {
      for (let network = 0; network < networks; network += 1)
        guesses += await guessOn(
          () => `10.2.${networks}.${network}`,
          () => hers,
        );
      pass(6 * 60);
    }
    assert.ok(guesses < most, `${guesses} guesses from ${networks}`);
    await enter(await ask(hers, '10.3.0.1', deviceKey));
    await enter(await ask(hers, '10.3.0.2'));
  }
});

test('nobody is kept off a device on which she signed in before, while others go on', async () => {
  const address = '10.0.0.5';
  const women = await Promise.all(
    Array.from({ length: 200 }, async () => {
      const phone = newNumber();
      const userId = await userOfPhone(database.pool, phone, new Date(time));
      return { phone, deviceKey: await rememberDevice(database.pool, userId) };
    }),
  );
  for (const { phone, deviceKey } of women) {
    await guessOn(() => address);
    await guessOn(
      () => `10.1.0.${numbers}`,
      () => phone,
    );
    await assert.rejects(ask(phone, address, 'a key of somebody else'));
    const answer = await ask(phone, address, deviceKey);
    await mistype(answer);
    await enter(answer);
    pass(0.3);
  }
});

test('a device on which she once signed in guesses no better than a strange network', async () => {
  const hers = newNumber();
  const userId = await userOfPhone(database.pool, hers, new Date(time));
  const [left, own] = [1, 2].map(() => rememberDevice(database.pool, userId));
  let guesses = 0;
  for (let hour = 0; hour < 30 * 24; hour += 5) {
    const answer = await unlessRefused(ask(hers, '10.4.0.1', await left));
    for (let tries = 0; answer && tries < 5; tries += 1)
      if ((await mistype(answer)) !== 'RATE_LIMITED') guesses += 1;
    pass(5 * 60);
  }
  assert.ok(guesses < 100, `${guesses} guesses`);
  await enter(await ask(hers, '10.4.0.1', await own));
});

test('whoever signs in over and over is not sent messages without end', async () => {
  for (const isKnown of [false, true]) {
    const phone = newNumber();
    const userId = await userOfPhone(database.pool, phone, new Date(time));
    const before = sent;
    for (let minute = 0; minute < 180; minute += 1) {
      const deviceKey = isKnown ? await rememberDevice(database.pool, userId) : undefined;
      const answer = await unlessRefused(ask(phone, '10.0.0.6', deviceKey));
      if (answer) await enter(answer);
      pass(1);
    }
    assert.ok(sent - before < 100, `${sent - before} messages`);
  }
});

test('an outage of the text messages keeps nobody waiting once it is over', async () => {
  const phone = newNumber();
  isOut = true;
  for (let tries = 0; tries <= 10; tries += 1)
    await assert.rejects(ask(phone, '10.0.0.7'), { code: 'OTP_DELIVERY_FAILED' });
  isOut = false;
  await enter(await ask(phone, '10.0.0.7'));
});
