/*
 * Runs the period editor hook against a mocked repository, dialog and navigation, with the clock
 * held at a known time. Each test opens the editor on the same recorded days, toggles some and
 * checks the selection, what is sent or where she ends up. The later tests change what the
 * repository returns and call the listener that the hook subscribed, to play a change that arrives
 * during editing.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { CycleSnapshot } from 'domain/api/cycle';
import { router } from 'expo-router';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { useCycleRefresh } from '@/cycle/data/cycleRefresh';
import { showDialog } from '@/platform/dialogs';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { usePeriodEditor } from './usePeriodEditor';

jest.mock('expo-router', () => ({ router: { dismissTo: jest.fn() } }));
jest.mock('@/core/navigation/leaveScreen', () => ({ leaveScreen: jest.fn() }));
jest.mock('@/guide/guideStore', () => ({ markGuideTask: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showDialog: jest.fn() }));
jest.mock('@/cycle/data/cycleJournalRepository', () => ({
  cycleJournalRepository: { getSnapshot: jest.fn(), saveJournal: jest.fn(), subscribe: jest.fn() },
}));
const ask = jest.mocked(showDialog);
const saveJournal = jest.mocked(cycleJournalRepository.saveJournal);

/**
 * june(4) gives '2026-06-04'; the padding matches the form of the date keys.
 */
const june = (day: number) => `2026-06-${String(day).padStart(2, '0')}`;
const days = (...numbers: number[]) => numbers.map(june);

/** A period from the 1st to the 3rd, a pregnancy from the 20th to the 25th; today is the 28th. */
async function open(returnToCalendar = false) {
  jest.mocked(cycleJournalRepository.getSnapshot).mockResolvedValue(
    cycleSnapshot({
      periodDays: days(1, 2, 3, 21),
      episodes: [{ start: june(1) }, { start: june(21) }],
      periodBlockedRanges: [{ start: june(20), end: june(25) }],
      prediction: { inputRevision: 5, periodStart: june(29) },
    }),
  );
  const { result } = renderHook(() => usePeriodEditor(returnToCalendar));
  // Lets the mocked snapshot arrive, so that a test starts with a loaded editor.
  await act(async () => {});
  // One act for each day, so that the next toggle is taken from the hook as rendered after the
  // previous one.
  const toggle = (...numbers: number[]) => {
    for (const day of numbers) act(() => result.current.toggle(june(day)));
  };
  // The editor is the result holder, not a copy: read current again after each step.
  return { editor: result, toggle, save: () => act(() => result.current.save()) };
}

beforeEach(() => {
  // Forgets the calls but not the mocked answers, so open sets the snapshot anew for each test.
  jest.clearAllMocks();
  // Noon in UTC is 15:30 in Tehran, so both agree on the 28th.
  jest.useFakeTimers({ now: new Date('2026-06-28T12:00:00Z'), doNotFake: ['queueMicrotask'] });
  // The store lives outside the hook, and a request left by one test would show up in the next.
  useCycleRefresh.getState().clear();
});
afterEach(() => jest.useRealTimers());

test('days to come and new ones in a pregnancy cannot be chosen, recorded ones can be cleared', async () => {
  const { editor, toggle } = await open();
  // The 29th is after today and the 22nd lies in the blocked range without being recorded, so both
  // touches are ignored.
  toggle(29, 22);
  expect(editor.current.changed).toBe(false);
  toggle(21);
  expect(editor.current.selection).toEqual(days(1, 2, 3));
  // The 21st is blocked too, but it was recorded and may be put back. Being changed is judged
  // against the loaded days, not by the number of touches.
  toggle(21);
  expect(editor.current.changed).toBe(false);
  await act(() => editor.current.leave());
  expect(ask).not.toHaveBeenCalled();
  expect(leaveScreen).toHaveBeenCalledTimes(1);
});

test('each doubtful day is asked about in turn, and calling one off sends nothing', async () => {
  const { toggle, save } = await open(true);
  toggle(8, 13);
  // The first answer is for the 8th, the second for the 13th. Calling off the second drops the
  // whole save, the first answer included.
  ask.mockResolvedValueOnce('same').mockResolvedValueOnce('cancel');
  await save();
  expect(ask).toHaveBeenCalledTimes(2);
  expect(saveJournal).not.toHaveBeenCalled();

  // The next save asks from the beginning again, so it needs both answers.
  ask.mockResolvedValueOnce('same').mockResolvedValueOnce('new');
  await save();
  // The 8th joins the period of the 1st and gets no start, while the 13th becomes one. The last
  // value is the snapshot's inputRevision.
  expect(saveJournal).toHaveBeenCalledWith(days(1, 2, 3, 8, 13, 21), days(1, 13, 21), 5);
  // The request carries the period start that was predicted before the save.
  expect(useCycleRefresh.getState().request).toMatchObject({ periodStart: june(29) });
  expect(leaveScreen).toHaveBeenCalledTimes(1);
});

test('a refused save keeps her days, also over midnight', async () => {
  const { editor, toggle, save } = await open();
  toggle(4);
  const failures = [
    ['NETWORK_ERROR', 'save'],
    ['PERIOD_DURING_PREGNANCY', 'pregnancy'],
    ['REVISION_CONFLICT', 'conflict'],
    ['UNAUTHENTICATED', 'signedOut'],
  ] as const;
  for (const [code, failure] of failures) {
    saveJournal.mockRejectedValueOnce(new Error(code));
    await save();
    expect(editor.current).toMatchObject({ failure, saving: false, changed: true });
  }
  // No failed save may ask for a refresh of the prediction.
  expect(useCycleRefresh.getState().request).toBeNull();

  // 21:00 in UTC is 00:30 on the 29th in Tehran, so the 29th can now be chosen although the UTC
  // date is still the 28th.
  jest.setSystemTime(new Date('2026-06-28T21:00:00Z'));
  toggle(5);
  toggle(29);
  expect(editor.current.selection).toEqual(days(1, 2, 3, 4, 5, 21, 29));
  ask.mockResolvedValueOnce('new');
  await save();
  expect(router.dismissTo).toHaveBeenCalledWith('/(app)/(tabs)/today');
});

test('what is read anew takes no day away that she marks meanwhile', async () => {
  const { editor, toggle } = await open();
  // Calls the listener that the hook handed to subscribe, which starts a new read. The 4th is
  // marked before that read arrives.
  jest.mocked(cycleJournalRepository.subscribe).mock.lastCall?.[0]();
  toggle(4);
  await act(async () => {});
  expect(editor.current.selection).toEqual(days(1, 2, 3, 4, 21));
});

test('a birthday that she corrects opens its days at once, and keeps those she has marked', async () => {
  const { editor, toggle } = await open();
  toggle(4);
  const { loaded } = editor.current;
  jest.mocked(cycleJournalRepository.getSnapshot).mockResolvedValue({
    ...(loaded?.snapshot as CycleSnapshot),
    periodBlockedRanges: [{ start: june(20), end: june(21), ending: 'birth' }],
  });
  // Waits for the new snapshot. Its range ends on the 21st instead of the 25th, which opens the
  // 24th.
  await act(async () => jest.mocked(cycleJournalRepository.subscribe).mock.lastCall?.[0]());
  toggle(24);
  expect(editor.current.selection).toEqual(days(1, 2, 3, 4, 21, 24));
});

test('a day that she takes back after its save got lost is shown when it had arrived', async () => {
  const { editor, toggle, save } = await open();
  saveJournal.mockRejectedValueOnce(new Error('NETWORK_ERROR'));
  toggle(4);
  await save();
  // The 4th is recorded and the revision has gone from 5 to 6: the save had arrived, though its
  // answer got lost.
  jest.mocked(cycleJournalRepository.getSnapshot).mockResolvedValue(
    cycleSnapshot({
      periodDays: days(1, 2, 3, 4),
      episodes: [{ start: june(1) }],
      prediction: { inputRevision: 6 },
    }),
  );
  // Taking back the 4th returns her to the days first loaded, yet the result shows it again,
  // because the selection now follows the newly read snapshot. The 21st is gone for the same
  // reason.
  toggle(4);
  await act(async () => {});
  expect(editor.current).toMatchObject({ selection: days(1, 2, 3, 4), failure: undefined });
});
