import assert from 'node:assert/strict';
import { test } from 'node:test';
import { saveProfileRequest } from './account';
import { addCommentRequest, saveCommunityProfileRequest } from './community';
import { replyRequest } from './support';

test('what others will see holds nothing that turns or hides the words around it', () => {
  const typed = ` \u202eنیم\u200cفاصله\u2066\u0007\r\nتّیٰ\u200b❤️👩\u200d🍼${'\u0301'.repeat(40)} `;
  const rest = 'تّیٰ❤️👩\u200d🍼\u0301\u0301\u0301';
  const line = `نیم\u200cفاصله ${rest}`;
  const text = ` نیم\u200cفاصله\n${rest} `;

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
  for (const name of ['\u202e', '\u200c \u200d', '\u3164', '\u2800'])
    assert.throws(() => saveCommunityProfileRequest.parse({ name, tags: [], ...look }));
});
