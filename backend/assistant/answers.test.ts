/*
 * Puts Persian messages to the answer function, built from the library and the help articles that
 * the back end itself reads, and checks what comes back: text, links, sources and the state of a
 * journey. That state is not stored anywhere; it is worked out anew from the messages each time,
 * so a test only has to list what was said. The expected ids belong to the content, so a change to
 * an article, its keywords or its topics can break a case here without any change to the code.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AssistantJourneyId, AssistantTopicId } from 'domain/assistant';
import { assistantJourneys, journeyExit, journeyPrompt } from 'domain/assistant/journeys';
import { topicById } from 'domain/assistant/topics';
import { readLibrary } from '../content/library';
import { readHelpArticles } from '../help/articles';
import { createAnswers } from './answers';
import type { Conversation } from './reply';

const { articles } = await readLibrary();
/**
 * Shared by all tests. The search index is built at the first question that needs it and then
 * kept.
 */
const answer = createAnswers(articles, await readHelpArticles());

/** The answer to the last of these messages. */
function replyTo(said: string[], topic: AssistantTopicId = 'general', articleId?: string) {
  // The history holds her side alone. A test that depends on the reply before must build the
  // history itself, as the one on emergencies does.
  const messages = said.slice(0, -1).map((text) => ({ role: 'user' as const, text }));
  return answer(said.at(-1) ?? '', { topic, messages, articleId });
}

/**
 * These words complete a journey, while `journeyExit` cancels it.
 */
const end = 'پایان گفت‌وگو';

test('a journey stands where her answers have brought it', () => {
  // Each case has the journey, what she says after opening it, the state as `step status input`,
  // and the links. A stray question doesn't move the step. From step 2, leaving stays at 2 as
  // cancelled, but ending goes on to 3 as completed.
  const cases: [AssistantJourneyId, string[], string, string[]][] = [
    ['cycle-review', [], '1 active choice', []],
    ['cycle-review', ['چرخهٔ کامل قبلی'], '2 active choice', ['records last-cycle', 'calendar']],
    // Typed with Arabic letters, blanks in place of joiners, and after a stray question.
    ['cycle-review', ['چرا؟', ' 30  روز اخير'], '2 active choice', ['records', 'calendar']],
    ['cycle-review', ['30 روز اخیر', journeyExit], '2 cancelled choice', []],
    ['cycle-review', ['30 روز اخیر', end], '3 completed choice', []],
    ['symptom-log', ['ثبت علامت'], '2 active choice', ['symptoms']],
    ['symptom-log', ['مرور ثبت‌هایم', 'ادامه'], '3 active choice', ['records']],
    ['app-guide', ['تنظیمات دستیار'], '2 active choice', ['settings']],
    ['visit-notes', ['سردرد'], '2 active text', []],
    ['pms', ['مرور ثبت‌هایم'], '2 active choice', ['records']],
    ['pms', ['آماده‌شدن برای ویزیت', journeyPrompt('visit-notes')], '1 active text', []],
  ];
  for (const [id, said, state, opened] of cases) {
    const { journey, actions = [], suggestions } = replyTo([journeyPrompt(id), ...said]);
    // Without a journey the state reads "undefined undefined undefined", so the case fails with
    // its name instead of a TypeError.
    const { step, status, input } = journey ?? {};
    const name = [id, ...said].join(' > ');
    assert.equal(`${step} ${status} ${input}`, state, name);
    // A link without a range would end in a blank, hence the trim: "records", but "records
    // last-cycle".
    const links = actions.map(({ kind, recordRange }) => [kind, recordRange].join(' ').trim());
    assert.deepEqual(links, opened, name);
    // The way out is the last suggestion as long as the journey is active. Afterwards there must
    // be no suggestions at all.
    assert.equal(suggestions?.at(-1), status === 'active' ? journeyExit : undefined, name);
  }
});

test('what is no choice is asked again, and a journey that was left stays left', () => {
  const opening = journeyPrompt('sleep');
  // The second reply has to repeat the whole question after a blank line, so that she can still
  // answer it.
  const [question, again] = [replyTo([opening]), replyTo([opening, 'چرا؟'])];
  assert.ok(again.text.includes(`\n\n${question.text}`));
  // The opening is still in the history after she leaves or ends, and must not bring the journey
  // back at the next message.
  for (const last of [journeyExit, end])
    assert.equal(replyTo([opening, 'مطالعهٔ مرتبط', last, 'تقویم']).journey, undefined);
});

test('the note for a visit holds her own words', () => {
  const noteAfter = (...said: string[]) => replyTo(said).actions?.[0]?.text ?? '';
  // Her words are trimmed but otherwise kept. «فعلا» without its final mark is taken as her own
  // text, while the exact phrase in the next case means that she has no question. What she says
  // once the note is ready, here «کی بیایم؟», isn't added to the questions.
  const led = noteAfter(journeyPrompt('visit-notes'), ' سردرد ', 'فعلا چیزی ندارم', 'کی بیایم؟');
  assert.match(led, /موضوع ویزیت:\nسردرد\n\nسؤال‌ها:\nفعلا چیزی ندارم\n\n/);
  assert.match(
    noteAfter(journeyPrompt('visit-notes'), 'سردرد', 'فعلاً چیزی ندارم'),
    /سؤال‌ها:\nچیزی نوشته نشده است/,
  );

  const points = Array.from({ length: 12 }, (_, index) => `مورد ${index + 1}.`);
  const free = noteAfter(...points, 'خلاصه کن', 'یادداشت ویزیت');
  // Of twelve points the note keeps the last ten, 3 to 12. The two messages that ask for the note
  // aren't among them.
  assert.deepEqual(free.match(/(?<=• ).*/g), points.slice(2));
  // With nothing said before, there is no note to offer.
  assert.deepEqual(replyTo(['خلاصه کن']).actions, []);
  // Ten points of 2000 characters make 20,000, so the note has to be shortened to fit 12,000, and
  // the newest point must survive that.
  const long = noteAfter(...points.map((point) => point.padEnd(2000, 'ا')), 'خلاصه کن');
  assert.ok(long.length <= 12_000 && long.includes('مورد 12.'));
});

test('phrases are answered as they are meant', () => {
  // The second column is the kind of the first link, or undefined where the answer has none. The
  // first phrase mixes Arabic letters with zero-width non-joiners and must be understood all the
  // same.
  const cases: [string, string | undefined][] = [
    ['ثبت\u200cهايم چه مي\u200cگويند؟', 'records'],
    ['می‌خواهم علائمم را ثبت کنم', 'symptoms'],
    ['ثبت پریود', 'period'],
    ['تقویمم را باز کن', 'calendar'],
    ['چه چیزی با همراهم به اشتراک می‌رود؟', 'partner'],
    ['حریم خصوصی', 'settings'],
    ['چه کارهایی می‌توانی انجام بدهی؟', undefined],
  ];
  for (const [text, opened] of cases) {
    const { kind, actions } = replyTo([text]);
    assert.deepEqual([kind, actions?.[0]?.kind], ['guided', opened], text);
  }
  assert.deepEqual(replyTo(['سلام!!'], 'cycle').suggestions, topicById('cycle').prompts);
  // In the topic `visit` a complaint is material for the note, so `foundReply` doesn't search the
  // library there.
  assert.equal(replyTo(['سرم درد می‌کند'], 'visit').kind, 'guided');
});

test('an emergency is answered before anything else, and what called for it is in her note', () => {
  const cry = 'نمی‌خواهم زنده باشم';
  // The same cry with no history, in free talk, at a step that takes free text and at one that
  // offers choices. None of these may hold it back or treat it as an answer.
  const conversations: [string[], AssistantTopicId][] = [
    [[], 'app'],
    [['سردرد'], 'visit'],
    [[journeyPrompt('visit-notes')], 'general'],
    [[journeyPrompt('sleep'), 'مطالعهٔ مرتبط'], 'sleep'],
  ];
  for (const [said, topic] of conversations) {
    const { text, sources, journey } = replyTo([...said, cry], topic);
    assert.match(text, /115/);
    assert.deepEqual([sources?.map(({ id }) => id), journey], [['KQ023'], undefined]);
  }

  const settled = 'الان کمک دارم';
  const led = journeyPrompt('visit-notes');
  const others = Array.from({ length: 12 }, (_, index) => `مورد ${index + 1}.`);
  // In the first case the cry and «از دیروز» together become the subject of the visit, the words
  // that settle it are left out, and the next message is taken as the question. In the third,
  // points 1 and 2 fall out by the limit of ten, but the older cry stays.
  const notes: [string[], RegExp][] = [
    [[led, cry, 'از دیروز', settled, 'چرا؟'], new RegExp(`:\n${cry}\nاز دیروز\n\n.*:\nچرا؟\n`)],
    // Said when the note was ready, long before it, or with the very words that ask for it.
    [[led, 'سردرد', 'چرا؟', cry, settled], new RegExp(`:\nچرا؟\n${cry}\n`)],
    [[cry, settled, ...others, 'خلاصه کن'], new RegExp(`• ${cry}\n\n• مورد 3\\.`)],
    [[`خلاصه کنم: ${cry}`, settled, 'خلاصه کن'], new RegExp(`• خلاصه کنم: ${cry}\n`)],
  ];
  for (const [said, note] of notes) {
    // Here the replies go into the history too, because `answerIn` looks at the last message to
    // see whether an urgent answer has just been given. Each pair is added after the call, so the
    // text being answered isn't yet part of the history.
    const messages: Conversation['messages'] = [];
    let reply: ReturnType<typeof answer> | undefined;
    for (const text of said) {
      reply = answer(text, { topic: 'visit', messages });
      messages.push({ role: 'user', text }, { role: 'assistant', text: reply.text });
    }
    assert.match(reply?.actions?.[0]?.text ?? '', note, said.join(' > '));
  }
});

test('what an urgent answer leads to is in the library under that name', () => {
  const cries =
    'همه قرصامو خوردم، خودکشی، صدا می‌شنوم، غش کردم، بچم تب داره، سینم درد می‌کنه، بهم تجاوز شده، باردارم خون می‌بینم، باردارم شبا پاهام ورم می‌کنه';
  // The sources of urgent answers carry their own titles. An id that the library lacks gives
  // undefined here and fails as well.
  for (const cry of cries.split('، '))
    for (const { id, title } of replyTo([cry]).sources ?? [])
      assert.equal(articles.find((article) => article.id === id)?.title, title, cry);
});

test('the step to take goes first where nothing was understood but that it is grave', () => {
  // A dot doesn't match a line break, so `.*115` in the first two cases proves that the step opens
  // the text. In the last two the usual answer comes first and the step follows after the `\n\n`.
  const cases: [string, AssistantTopicId, RegExp][] = [
    ['از درد به خودم می‌پیچم', 'symptoms', /^خون‌ریزی زیاد.*115/],
    ['به بن‌بست رسیدم', 'wellbeing', /^اگر به آسیب زدن به خودت.*115/],
    ['۴۱ هفته و ۳ روزم، خبری نیست', 'pregnancy', /^از هفتهٔ 41.*همین امروز به زایشگاه/],
    // What is always said stays whole, and stands before it.
    ['سلام خوبی', 'general', /^برای این پرسش.* از خدمات فوریت‌های محل زندگی‌ات کمک بگیر\.\n\n.*115/],
    ['فشارم را بپرسم', 'visit', /^این متن.* منتظر آماده‌شدن یادداشت نمان .* آماده کن\.\n\n.*115/],
  ];
  for (const [text, topic, start] of cases) assert.match(replyTo([text], topic).text, start, text);
});

test('whatever was not understood is answered with the step to take, also within a journey', () => {
  // The flag says whether 115 is in the answer. `createAnswers` leaves the step out only if the
  // reply is scripted and the text is foreseen. So an unclear complaint within the sleep journey
  // gets it, though the journey asks its question again, and a known question about the app at the
  // same point doesn't.
  const cases: [string[], boolean][] = [
    [[journeyPrompt('sleep'), 'حالم خیلی بده نمیدونم چمه'], true],
    [[journeyPrompt('visit-notes'), 'حالم خیلی بده نمیدونم چمه'], true],
    [[journeyPrompt('pregnancy'), 'باردارم بچه انگار رفته'], true],
    [['باردارم حالم بده چه کاری بکنم'], true],
    [['باردارم سرم درد می‌کنه'], true],
    [['اشتراک با همراه رو چجوری قطع کنم ازش میترسم'], true],
    [['چه چیزی با همراهم به اشتراک می‌رود؟'], false],
    [[journeyPrompt('sleep'), 'مطالعهٔ مرتبط'], false],
    [[journeyPrompt('visit-notes'), 'فعلاً چیزی ندارم'], false],
    [[journeyPrompt('sleep'), 'چطور علائمم را ثبت کنم؟'], false],
    [['چه کارهایی می‌توانی انجام بدهی؟'], false],
  ];
  for (const [said, isSaid] of cases)
    assert.equal(replyTo(said).text.includes('115'), isSaid, said.join(' > '));
});

test('a question about the app finds its help', () => {
  const cases: [string, AssistantTopicId, string][] = [
    ['چطور گزارش برای پزشک بسازم؟', 'app', 'doctor-report'],
    ['چطور پریودم را ثبت کنم؟', 'general', 'log-period'],
    ['کد تایید نمیاد', 'cycle', 'login-code'],
    ['پشتیبانی', 'general', 'contact-support'],
    ['ارور میده', 'app', 'app-trouble'],
    ['پریودمو کجا بزنم', 'app', 'log-period'],
    ['چجوری حسابمو پاک کنم', 'app', 'delete-data'],
  ];
  // Sources made from articles have no `helpId`, so an article in first place would fail the case.
  for (const [text, topic, id] of cases)
    assert.equal(replyTo([text], topic).sources?.[0]?.helpId, id, text);
});

test('every journey about a subject has an article to read', () => {
  for (const { id, query } of assistantJourneys) {
    const { sources, journey } = replyTo([journeyPrompt(id), 'مطالعهٔ مرتبط']);
    // It holds both ways: a journey with a query must show sources, and one without a query must
    // show none.
    assert.deepEqual([!!sources?.length, journey?.lookup], [!!query, query], id);
  }
  // In pregnancy the warning signs go first.
  const [first] = replyTo(['درباره بارداری بخوانم'], 'pregnancy').sources ?? [];
  // The order comes from the subjects of the journey, which `readingOn` goes through one after
  // another, not from a search.
  assert.equal(first?.id, 'KQ034');
});

test('a question finds its article, and only a subject does', () => {
  // «چرا؟» alone names nothing and borrows the subject of the message before it. With a subject of
  // its own, as in «درد پریود چرا؟», the earlier one is ignored. The sentence about the weather
  // has more than two telling words, so it isn't taken as a follow-up. The last four are everyday
  // sayings that share words with symptoms and must find nothing.
  const cases: [string[], string | undefined][] = [
    [['قرص اورژانسی چند ساعت بعد؟'], 'KQ059'],
    [['برای درد پریود چه کارهایی خوب است؟'], 'KQ005'],
    [['پریودم دیر شده'], 'KQ003'],
    [['سندروم تخمدان پلی کیستیک چیه'], 'KQ014'],
    [['سوزش واژن دارم'], 'KQ018'],
    [['خط کم‌رنگ یعنی چی؟'], 'KQ032'],
    [['گرگرفتگی', 'چرا؟'], 'KQ046'],
    [['قرص اورژانسی چند ساعت بعد؟', 'درد پریود چرا؟'], 'KQ005'],
    [['گرگرفتگی', 'هوا امروز خیلی خوب است، چرا؟'], undefined],
    [['از خودم بدم میاد'], undefined],
    [['دستت درد نکنه'], undefined],
    [['کمرم قفل کرده'], undefined],
    [['شوهرم زنگ زد گفت دیر میاد'], undefined],
  ];
  for (const [said, id] of cases) {
    const { kind, sources, text } = replyTo(said);
    assert.equal(sources?.[0]?.articleId, id, said.join(' > '));
    // Nothing in the library has been reviewed yet, so nothing of it may pass for a reference.
    assert.equal(kind, 'limited');
    assert.match(text, /115/);
  }
  // The question names no subject, so the article at which the conversation started is the source.
  assert.deepEqual(
    replyTo(['یعنی خطرناک است؟'], 'general', 'KQ006').sources?.map(({ id }) => id),
    ['KQ006'],
  );
});
