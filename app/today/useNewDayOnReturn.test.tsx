import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useJournalDay } from '@/cycle/data/journalDay';
import { useNewDayOnReturn } from './useNewDayOnReturn';

test('an app that was left in the evening shows the new day in the morning', () => {
  jest.useFakeTimers({ now: new Date('2026-06-10T20:00:00+03:30') });
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(useNewDayOnReturn);
  const at = (time: string, state: AppStateStatus) => {
    jest.setSystemTime(new Date(`${time}+03:30`));
    act(() => listen.mock.calls[0]?.[1](state));
    return useJournalDay.getState().date;
  };
  useJournalDay.getState().select('2026-06-08');
  at('2026-06-10T20:10:00', 'background');
  expect(at('2026-06-10T23:00:00', 'active')).toBe('2026-06-08');
  at('2026-06-11T00:10:00', 'background');
  expect(at('2026-06-11T07:00:00', 'active')).toBe('2026-06-11');
});
