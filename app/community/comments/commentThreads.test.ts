/*
 * Checks how a flat list becomes ordered threads and how a comment replaces its older copy, with
 * small records that differ in id, minute and parent.
 */
import type { ArticleCommentRecord } from 'domain/api/community';
import { commentThreads, upsertComment } from './commentThreads';

/**
 * Minutes must be a single digit, because times are ordered as text. Comments 'a' and 'b' share
 * minute 2, so their ids decide.
 */
const comment = (id: string, minute: number, parentId?: string): ArticleCommentRecord => ({
  id,
  body: 'نظر',
  createdAt: `2026-06-10T08:0${minute}:00.000Z`,
  status: 'approved',
  parentId,
});

test('replies stand under their thread, and those without one nowhere', () => {
  const comments = [
    comment('reply', 3, 'first'),
    comment('b', 2),
    comment('a', 2),
    comment('earlier reply', 1, 'first'),
    comment('first', 0),
    comment('reply to a reply', 4, 'reply'),
    comment('orphan', 4, 'gone'),
  ];
  const threads = commentThreads(comments).map(({ top, replies }) =>
    [top, ...replies].map(({ id }) => id),
  );
  expect(threads).toEqual([['first', 'earlier reply', 'reply'], ['a'], ['b']]);
});

test('a comment that is posted takes the place of what was fetched', () => {
  const approved = comment('a', 1);
  const pending = { ...approved, status: 'pending' as const };
  expect(upsertComment([pending, comment('b', 2)], approved)).toEqual([comment('b', 2), approved]);
});
