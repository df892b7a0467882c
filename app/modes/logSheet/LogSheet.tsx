/*
 * Binds a sheet to the store of one saved day and hands the loaded day to its children, who draw
 * the fields and call save. The store is made per date and read as soon as it is there; coming
 * back reads it again unless a save is under way. Closing happens first on screen and only then
 * waits for the saves, so a failure that comes too late for the sheet is told in a dialog.
 */
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { type ReactElement, useEffect, useMemo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { useReloadOnReturn } from '@/core/loading/useReloadOnReturn';
import { useToday } from '@/core/useToday';
import { AppText } from '@/core/widgets/AppText';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { FailedDay } from '@/logging/FailedDay';
import { showDialog } from '@/platform/dialogs';
import { createSavedDay, type SavedDay } from './savedDay';

export type LogSheetProps = {
  date: DateKey;
  onClose: () => void;
  /** Everything that was changed here is stored. */
  onSettled: () => void;
};

type Props = LogSheetProps & {
  subtitle?: string;
  loadingLabel: string;
  /**
   * Serves twice: as the alert inside the open sheet and as the title of the dialog after closing.
   */
  saveFailure: string;
  /** Keeps what she has typed, or asks before it is dropped; whether the sheet may close. */
  beforeClose?: (log: SavedDay) => Promise<boolean>;
  /**
   * Called only once the day has been read, so the entry is there without a check.
   */
  children: (log: SavedDay & { entry: NonNullable<SavedDay['entry']> }) => ReactElement;
};

/** A sheet over Today that reads one day when it opens and saves every change of it. */
export function LogSheet({
  date,
  onClose,
  onSettled,
  subtitle,
  loadingLabel,
  saveFailure,
  beforeClose,
  children,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const today = useToday();
  // Left open overnight, the sheet becomes the new day's.
  const store = useMemo(() => createSavedDay(dailyHealthRepository, date), [date]);
  const log = useStore(store);
  // A new store starts without an entry, so a change of date shows the loading sign until the new
  // day is read.
  useEffect(() => {
    store.getState().load();
  }, [store]);
  // While a save is under way, the entry holds changes the back end may not have yet; a reading
  // now could put the older day in their place.
  useReloadOnReturn(() => {
    if (!log.saving) log.load();
  });

  // The order matters: beforeClose may still refuse or start a save, then the sheet goes without
  // waiting for the network. The store outlives it here, and settled looks at the store's present
  // state, so a save begun in beforeClose is waited for as well.
  const close = async () => {
    if (beforeClose && !(await beforeClose(log))) return;
    onClose();
    const saved = await log.settled();
    onSettled();
    // She left before she could see it.
    if (saved === false) showDialog({ title: saveFailure });
  };
  const { entry, failure } = log;
  // An entry wins over a failure: once a day was read, a failed reading later leaves it on screen.
  // The retry shows up only where nothing was read, and pressing it clears the failure, which
  // brings back the loading sign.
  return (
    <Sheet title={date === today ? 'امروز' : formatDateKey(date)} tone="page" onClose={close}>
      <View style={styles.content}>
        {subtitle && <AppText style={styles.subtitle}>{subtitle}</AppText>}
        {failure === 'save' && (
          <AppText role="alert" style={styles.failure}>
            {saveFailure}
          </AppText>
        )}
        {entry ? (
          children({ ...log, entry })
        ) : failure ? (
          <FailedDay error="ثبت‌های این روز بارگذاری نشد. دوباره تلاش کن." onRetry={log.load} />
        ) : (
          <ActivityIndicator
            accessibilityLabel={loadingLabel}
            color={colors.home.accent}
            style={styles.loading}
          />
        )}
      </View>
    </Sheet>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.md, paddingBottom: spacing.sm },
    subtitle: { ...homeTypography.caption, color: colors.home.muted },
    failure: { ...homeTypography.caption, textAlign: 'center', color: colors.danger },
    loading: { marginVertical: spacing.xxl },
  });
