import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { CyclePersonalization } from 'domain/api/cycle';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { cycleJournalRepository } from '../data/cycleJournalRepository';
import { MethodEditor } from './MethodEditor';

const mockFocus = jest.fn(() => true);
jest.mock('expo-router', () => ({
  useNavigation: () => ({ isFocused: mockFocus }),
  useFocusEffect: jest.fn(),
}));
jest.mock('@/core/navigation/leaveScreen', () => ({ leaveScreen: jest.fn() }));
jest.mock('../data/cycleJournalRepository', () => ({
  cycleJournalRepository: { savePersonalization: jest.fn() },
}));
const save = jest.mocked(cycleJournalRepository.savePersonalization);

const stored: CyclePersonalization = {
  cycleMode: 'manual',
  periodMode: 'history',
  cycleLength: 32,
  periodLength: 6,
  forecastEnabled: false,
};

function open(personalization?: CyclePersonalization, isCycle = true) {
  const snapshot = cycleSnapshot({
    prediction: { inputRevision: 4 },
    usualLength: 29,
    personalization,
  });
  render(<MethodEditor snapshot={snapshot} isCycle={isCycle} />);
}
const choose = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }));
const field = () => screen.getByLabelText('تعداد روز');
const button = () => screen.getByRole('button', { name: 'ذخیره' });
const press = () => act(async () => fireEvent.press(button()));

beforeEach(() => jest.clearAllMocks());

test('only a whole number of days from 1 to 365 can be saved, in any digits', async () => {
  open();
  choose(/ورود دستی/);
  expect(field()).toHaveProp('value', '29');
  for (const [typed, wrong] of [
    ['0', true],
    ['366', true],
    ['12a', true],
    ['', false],
  ] as const) {
    fireEvent.changeText(field(), typed);
    expect(button()).toBeDisabled();
    expect(screen.queryByText('یک عدد از 1 تا 365 وارد کن.') !== null).toBe(wrong);
  }
  fireEvent.changeText(field(), '۰۴۵');
  // Two quick presses are one save.
  await act(async () => {
    fireEvent.press(button());
    fireEvent.press(button());
  });
  expect(save.mock.calls).toEqual([
    [
      {
        cycleMode: 'manual',
        periodMode: 'history',
        cycleLength: 45,
        periodLength: null,
        forecastEnabled: true,
      },
      4,
    ],
  ]);
  expect(leaveScreen).toHaveBeenCalledTimes(1);
});

test('back to her records, the stored number stays as it was', async () => {
  open(stored);
  fireEvent.changeText(field(), '40');
  choose(/محاسبه با کلوا/);
  await press();
  expect(save).toHaveBeenCalledWith({ ...stored, cycleMode: 'history' }, 4);
});

test('a refused save keeps her choice and says what to do', async () => {
  open(stored, false);
  choose(/ورود دستی/);
  save
    .mockRejectedValueOnce(new Error('REVISION_CONFLICT'))
    .mockRejectedValueOnce(new Error('NETWORK_ERROR'));
  await press();
  screen.getByText('تنظیمات در جای دیگری تغییر کرده است. صفحه را دوباره باز کن.');
  await press();
  screen.getByText('تنظیم ذخیره نشد. دوباره تلاش کن.');
  expect(save).toHaveBeenLastCalledWith({ ...stored, periodMode: 'manual' }, 4);
  expect(leaveScreen).not.toHaveBeenCalled();
});

test('whoever leaves while it is being saved is led no further back', async () => {
  mockFocus.mockReturnValueOnce(false);
  open(stored);
  await press();
  expect(save).toHaveBeenCalledTimes(1);
  expect(leaveScreen).not.toHaveBeenCalled();
});
