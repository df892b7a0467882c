/*
 * Turns the selected day's entry into four tiles of the log grid, each with its state in words.
 * The hot flash is toggled in place through what the caller passes in; sleep and symptoms open the
 * log of the selected day, and the mood opens the check-in. Nothing is stored here, so the tiles
 * change once a new entry or hot flash state comes in.
 */
import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { perimenopauseSignals } from 'domain/labels';
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { hasSignal } from '@/diary/perimenopauseSignals';
import { LogGrid } from '../kit/LogGrid';
import type { useHotFlash } from './useHotFlash';

/** These have tiles of their own. */
const ownTile = [...perimenopauseSignals.heat, ...perimenopauseSignals.sleep];

type Props = {
  selected: DateKey;
  today: DateKey;
  /**
   * Without an entry the tiles read as not logged.
   */
  entry: DailyEntry | undefined;
  /**
   * Held by the caller; its busy and failed flags decide the first tile's state and the message
   * under the grid.
   */
  hotFlash: ReturnType<typeof useHotFlash>;
};

/** What she can log for the selected day; a hot flash takes one press. */
export function LogTiles({ selected, today, entry, hotFlash }: Props) {
  const { colors } = useTheme();
  // Date keys such as 2026-06-11 put the year first, with fixed widths, so comparing them as text
  // compares the days.
  const future = selected > today;
  const openLogger = () => openLog(selected);
  const sleepless = hasSignal(entry, 'sleep');
  // Symptoms with their own tile are left out so that they don't count twice: a day with one heat
  // signal, one sleep signal and two other symptoms shows 2. No entry gives 0.
  const others = entry?.symptoms.filter((label) => !ownTile.includes(label)).length ?? 0;
  // An empty check-in counts as none; one answer is enough to mark it done.
  const checkedIn = Object.keys(entry?.checkIn ?? {}).length > 0;
  // Busy comes first, since the entry may not show the press yet. After that the text says what
  // the next press does, as the same tile logs and removes. This tile gets no done mark, so the
  // state line alone tells that it is logged.
  const hotFlashState = () => {
    if (hotFlash.busy) return 'در حال ذخیره…';
    return hasSignal(entry, 'heat') ? 'ثبت شد · برای حذف بزن' : 'یک ضربه برای ثبت';
  };
  return (
    <>
      <LogGrid
        doneColor={colors.log.care.icon}
        items={[
          {
            key: 'hot-flash',
            icon: 'hotFlash',
            label: 'گرگرفتگی',
            state: hotFlashState(),
            primary: true,
            disabled: future || hotFlash.busy,
            onPress: hotFlash.toggle,
          },
          {
            key: 'sleep',
            icon: 'sleep',
            label: 'خواب',
            state: sleepless ? 'بی‌خوابی ثبت شد' : 'ثبت نشده',
            done: sleepless,
            disabled: future,
            onPress: openLogger,
          },
          {
            key: 'symptoms',
            icon: 'symptoms',
            label: 'علائم',
            state: others > 0 ? `${toUiDigits(others)} مورد ثبت شده` : 'ثبت نشده',
            done: others > 0,
            disabled: future,
            onPress: openLogger,
          },
          {
            key: 'check-in',
            icon: 'mood',
            label: 'حال امروز',
            state: checkedIn ? 'ثبت شد' : 'ثبت نشده',
            done: checkedIn,
            // The check-in is always today's.
            disabled: selected !== today,
            onPress: () => router.push('/(app)/check-in'),
          },
        ]}
      />
      {hotFlash.failed && (
        <AppText aria-live="polite" style={[styles.failure, { color: colors.danger }]}>
          ثبت انجام نشد؛ دوباره تلاش کن.
        </AppText>
      )}
    </>
  );
}

/**
 * Created once, outside the component, where no theme is at hand; the danger colour is therefore
 * added where the message is drawn.
 */
const styles = StyleSheet.create({ failure: { ...homeTypography.caption, textAlign: 'center' } });
