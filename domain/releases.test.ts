import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AppRelease, AppReleaseQuery } from './api/releases';
import { parseBuild, type ReleaseChannel, validReleaseUrl } from './releaseChannels';
import { releaseStatus, releaseValidation } from './releases';

const release: AppRelease = {
  id: 'r1',
  channel: 'direct',
  version: '1.2.0',
  build: 60,
  minimumBuild: 0,
  rolloutPercent: 100,
  title: 'نسخهٔ تازه',
  notes: 'بهتر شد',
  url: 'https://kelva.app/install',
};
const install: AppReleaseQuery = { platform: 'android', channel: 'direct', build: 57, cohort: 42 };

test('a build number is plain decimal text within the limits of a store', () => {
  const cases: [unknown, number | null][] = [
    ['1', 1],
    ['2100000000', 2_100_000_000],
    ['2100000001', null],
    ['12345678901', null],
    ['007', null],
    ['0', null],
    ['', null],
    [' 12', null],
    ['12a', null],
    [12, null],
  ];
  for (const [text, build] of cases) assert.equal(parseBuild(text), build, String(text));
});

test('a link is only good when it leads to this app in its channel', () => {
  const play = 'https://play.google.com/store/apps/details';
  const cases: [string, ReleaseChannel, boolean][] = [
    [`${play}?hl=fa&id=app.kelva.mobile`, 'google-play', true],
    [`${play}/?id=app.kelva.mobile`, 'google-play', false],
    [`${play}?id=app.kelva.mobile.copy`, 'google-play', false],
    ['https://cafebazaar.ir/app/app.kelva.mobile/?l=fa', 'cafe-bazaar', true],
    ['https://cafebazaar.ir/app/app.kelva.mobile//', 'cafe-bazaar', false],
    ['https://myket.ir/app/app.kelva.mobile', 'myket', true],
    ['https://myket.ir/app/app.kelva.mobile', 'cafe-bazaar', false],
    ['https://get.Kelva.app/android', 'direct', true],
    ['https://get.kelva.app/android?v=2', 'direct', false],
    ['https://notkelva.app/android', 'direct', false],
    ['http://kelva.app/android', 'direct', false],
    ['https://kelva.app:443/android', 'direct', false],
    ['https://someone@kelva.app/android', 'direct', false],
    ['https://kelva.app/android#', 'direct', false],
    ['kelva.app/android', 'direct', false],
  ];
  for (const [link, channel, valid] of cases)
    assert.equal(validReleaseUrl(link, channel), valid, `${channel} ${link}`);
});

test('each fault of a release is named, in a fixed order', () => {
  assert.deepEqual(releaseValidation(release), []);
  assert.equal(releaseValidation({ ...release, minimumBuild: 5, rolloutPercent: 50 }).length, 1);
  const broken = {
    channel: 'post' as ReleaseChannel,
    version: '1.2',
    build: 0,
    minimumBuild: 1,
    rolloutPercent: 101,
    mandatoryAfter: 'soon',
    title: ' ',
    notes: 'x'.repeat(6001),
    url: 'https://example.com',
  };
  const messages = releaseValidation({ ...release, ...broken });
  assert.equal(new Set(messages).size, 10);
  assert.match(messages[0] ?? '', /^مسیر/);
  assert.match(messages[9] ?? '', /^مهلت/);
});

test('what a release means for an install', () => {
  const now = Date.parse('2026-03-21T10:00:00Z');
  const forced = { minimumBuild: 58 };
  const cases: [string, Partial<AppRelease> | null, Partial<AppReleaseQuery>, string][] = [
    ['no build number', null, { build: null }, 'unavailable'],
    ['nothing published', null, {}, 'current'],
    ['another channel', { channel: 'myket' }, {}, 'current'],
    ['already installed', {}, { build: 60 }, 'current'],
    ['last share that is reached', { rolloutPercent: 40 }, { cohort: 3999 }, 'optional'],
    ['first share that is not', { rolloutPercent: 40 }, { cohort: 4000 }, 'current'],
    ['too old', forced, {}, 'required'],
    ['just new enough', forced, { build: 58 }, 'optional'],
    ['before the deadline', { ...forced, mandatoryAfter: '2026-03-21T10:01:00Z' }, {}, 'optional'],
    ['from the deadline on', { ...forced, mandatoryAfter: '2026-03-21T10:00:00Z' }, {}, 'required'],
  ];
  for (const [name, change, query, status] of cases)
    assert.equal(
      releaseStatus(change && { ...release, ...change }, { ...install, ...query }, now),
      status,
      name,
    );
});
