import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { type ReactElement, useEffect, useMemo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { Sheet } from '@/core/Sheet';
import { useTheme, useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import { useToday } from '@/core/useToday';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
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
  saveFailure: string;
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
  children,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const today = useToday();
  // Left open overnight, the sheet becomes the new day's.
  const store = useMemo(() => createSavedDay(dailyHealthRepository, date), [date]);
  const log = useStore(store);
  useEffect(() => {
    store.getState().load();
  }, [store]);

  const close = () => {
    onClose();
    log.settled().then((saved) => {
      onSettled();
      // She left before she could see it.
      if (log.saving && !saved) showDialog({ title: saveFailure });
    });
  };
  const messages = { load: 'ثبت‌های این روز بارگذاری نشد.', save: saveFailure };
  const { entry, failure } = log;
  return (
    <Sheet title={date === today ? 'امروز' : formatDateKey(date)} tone="page" onClose={close}>
      <View style={styles.content}>
        {subtitle && <AppText style={styles.subtitle}>{subtitle}</AppText>}
        {failure && (
          <AppText role="alert" style={styles.failure}>
            {messages[failure]}
          </AppText>
        )}
        {entry ? (
          children({ ...log, entry })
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
