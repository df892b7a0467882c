import { createRevisedWrites } from './revisedWrites';

type Change = { text: string; expected: number };

/** A back end with one text, which takes the same text again, and a line that swallows replies. */
function connection(readsLater = false) {
  const held = { text: '', revision: 1 };
  const line = { losesReply: false };
  const save = createRevisedWrites({
    send: async ({ text, expected }: Change) => {
      if (expected === held.revision) Object.assign(held, { text, revision: expected + 1 });
      else if (text !== held.text) throw new Error('REVISION_CONFLICT');
      if (line.losesReply) throw new Error('NETWORK_ERROR');
      return held.revision;
    },
    isOnSame: (change, { expected }) => change.expected === expected,
    onTop: (change, _, expected) => ({ ...change, expected }),
    readsLater,
  });
  return { held, line, save };
}

test('what she adds after lost replies is saved on top of what arrived', async () => {
  const { held, line, save } = connection();
  line.losesReply = true;
  for (const text of ['a', 'ab'])
    await expect(save({ text, expected: 1 })).rejects.toThrow(/NETWORK|CONFLICT/);
  line.losesReply = false;
  await save({ text: 'abc', expected: 1 });
  expect(held).toEqual({ text: 'abc', revision: 3 });
});

test('what another phone saved after a lost reply is not overwritten', async () => {
  const { held, line, save } = connection();
  line.losesReply = true;
  await expect(save({ text: 'a', expected: 1 })).rejects.toThrow('NETWORK_ERROR');
  line.losesReply = false;
  Object.assign(held, { text: 'theirs', revision: 3 });
  await expect(save({ text: 'ab', expected: 1 })).rejects.toThrow('REVISION_CONFLICT');
  expect(held.text).toBe('theirs');
});

test('only who reads the new revision later may build on the old one after a reply', async () => {
  const reader = connection(true);
  await reader.save({ text: 'a', expected: 1 });
  await reader.save({ text: 'ab', expected: 1 });
  expect(reader.held.text).toBe('ab');

  const { save } = connection();
  await save({ text: 'a', expected: 1 });
  await expect(save({ text: 'b', expected: 1 })).rejects.toThrow('REVISION_CONFLICT');
});
