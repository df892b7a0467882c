import type { ReadingEntry } from 'domain/api/content';
import { useReadingState } from './bookmarksStore';
import { readingRepository } from './readingRepository';

jest.mock('./readingRepository', () => ({
  readingRepository: { owner: jest.fn(), bookmarks: jest.fn(), setBookmark: jest.fn() },
}));

const { owner, bookmarks, setBookmark } = jest.mocked(readingRepository);
const [one, two] = ['KQ001', 'KQ002'].map((id) => ({ id }) as ReadingEntry) as [
  ReadingEntry,
  ReadingEntry,
];
const { refresh, toggle, clear } = useReadingState.getState();
const shown = () => useReadingState.getState().entries;

/** A list whose arrival the test decides on. */
function delayedList() {
  let arrive = (_list: ReadingEntry[]) => {};
  bookmarks.mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  return (list: ReadingEntry[]) => arrive(list);
}

beforeEach(() => {
  clear();
  owner.mockResolvedValue('mina');
  bookmarks.mockResolvedValue([one]);
});

test('a list that was asked for before a change does not undo it', async () => {
  await refresh();
  const arrive = delayedList();
  const refreshed = refresh();
  await toggle(two);
  expect(shown()).toEqual([two, one]);
  bookmarks.mockResolvedValue([two, one]);
  arrive([one]);
  await refreshed;
  expect(shown()).toEqual([two, one]);
});

test('whoever signs in next gets her own list, also while the last one is on its way', async () => {
  const arrive = delayedList();
  const old = refresh();
  await Promise.resolve();
  clear();
  owner.mockResolvedValue('sara');
  bookmarks.mockResolvedValue([two]);
  await refresh();
  arrive([one]);
  await old;
  expect(useReadingState.getState()).toMatchObject({ owner: 'sara', entries: [two], loaded: true });
});

test('nothing is written while it is not known what is saved', async () => {
  bookmarks.mockRejectedValue(new Error('NETWORK_ERROR'));
  await expect(toggle(one)).rejects.toThrow('READING_UNAVAILABLE');
  owner.mockResolvedValue(null);
  await expect(toggle(one)).rejects.toThrow('AUTH_REQUIRED');
  expect(setBookmark).toHaveBeenCalledTimes(1);
  expect(useReadingState.getState().busy).toEqual({ KQ001: false });
});

test('after a failed refresh she can save again as soon as there is a connection', async () => {
  await refresh();
  bookmarks.mockRejectedValueOnce(new Error('NETWORK_ERROR'));
  await refresh();
  expect(useReadingState.getState().error).toBe(true);
  await toggle(two);
  expect(shown()).toEqual([two, one]);
});
