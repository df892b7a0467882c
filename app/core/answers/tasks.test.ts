/*
 * Tests when a form of the health profile can be saved, when it counts as done, what saving it
 * stores, and which forms a pregnancy leaves.
 */
import {
  canSaveTask,
  isTaskDone,
  type ProfileTask,
  profileTaskPatch,
  profileTasksForMode,
  taskById,
} from './tasks';

const task = (id: string) => taskById(id) as ProfileTask;

test('wheels can be saved as they stand, but only a stored answer is done', () => {
  const body = task('body');
  expect(canSaveTask(body, {})).toBe(true);
  expect(isTaskDone(body, {})).toBe(false);
  // The edited weight is taken as it is, and the untouched height falls back to the wheel's
  // initial 165.
  expect(profileTaskPatch(body, { 'body.1': ['58'] }, {})).toEqual({
    'body.0': ['165'],
    'body.1': ['58'],
  });
});

test('an optional field may stay empty, a skipped question is not done', () => {
  expect(isTaskDone(task('cycle-effects'), { 'cycle-effects.0': ['خواب'] })).toBe(true);
  expect(isTaskDone(task('conditions'), { 'conditions.0': [] })).toBe(false);
});

test('clearing a field is an edit like any other', () => {
  const stored = { 'cycle-effects.0': ['خواب'], 'cycle-effects.1': ['خستگی'] };
  // The empty list must win over the stored fatigue, while the untouched first field keeps its
  // stored answer.
  expect(profileTaskPatch(task('cycle-effects'), { 'cycle-effects.1': [] }, stored)).toEqual({
    'cycle-effects.0': ['خواب'],
    'cycle-effects.1': [],
  });
});

test('pregnancy asks nothing about the cycle', () => {
  expect(profileTasksForMode('pregnancy').map(({ id }) => id)).toEqual([
    'body',
    'sleep',
    'relationship-content',
  ]);
});
