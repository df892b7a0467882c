import assert from 'node:assert/strict';
import { test } from 'node:test';
import { saveProfileRequest } from './account';
import { addCommentRequest, saveCommunityProfileRequest } from './community';
import { replyRequest } from './support';

test('what others will see holds nothing that turns or hides the words around it', () => {
  const typed = ' \u202eنیم\u200cفاصله\u2066\u0007\r\nو 👩\u200d🍼\u200f ';
  const line = 'نیم\u200cفاصله و 👩\u200d🍼';
  const text = ' نیم\u200cفاصله\nو 👩\u200d🍼 ';

  const look = { glyph: 'moon', color: 0, background: null };
  const persona = saveCommunityProfileRequest.parse({ name: typed, tags: [typed], ...look });
  assert.equal(persona.name, line);
  assert.equal(persona.tags[0]?.trim(), line);
  assert.equal(
    saveProfileRequest.parse({ displayName: typed, expectedRevision: 1 }).displayName,
    line,
  );
  for (const request of [addCommentRequest, replyRequest])
    assert.equal(request.parse({ body: typed }).body, text);
  assert.throws(() => addCommentRequest.parse({ body: '\u202e\u202e\u202e' }));
});
