/*
 * Gathers each related id and each markdown link target of the articles, without its help: prefix,
 * and fails with the list of those that are no article's id.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readHelpArticles } from './articles';

test('every help article leads only to articles that are there', async () => {
  const articles = await readHelpArticles();
  const ids = new Set(articles.map(({ id }) => id));
  const targets = articles.flatMap(({ body, related }) => [
    ...related,
    ...[...body.matchAll(/\]\(([^)]*)\)/g)].map(([, target]) => target?.replace(/^help:/, '')),
  ]);
  // With no targets at all, the next check would pass on an empty list.
  assert.ok(targets.length > 0);
  assert.deepEqual(
    targets.filter((id) => !ids.has(id ?? '')),
    [],
  );
});
