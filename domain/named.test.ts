import assert from 'node:assert/strict';
import { test } from 'node:test';
import { namedIn, nameOf } from './named';

test('a name with a number in it is meant only where that number is said', () => {
  const name = [nameOf('پریود دو هفته')];
  assert.equal(namedIn('۲ هفته است پریودم')(name), 3);
  assert.equal(namedIn('پریودم یک هفته زودتر آمد')(name), 0);
});
