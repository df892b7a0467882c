import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { useCycle } from '@/cycle/data/useCycle';
import { CalendarLegend } from '../kit/CalendarLegend';
import { CalendarSheet } from '../kit/CalendarSheet';
import { SymptomFilters } from './SymptomFilters';
import { useCalendarFilters } from './useCalendarFilters';
import { useFilterSaving } from './useFilterSaving';

const switches = [
  { field: 'showCycleDays', title: 'روزهای چرخه', icon: 'cycle' },
  {
    field: 'showPredictions',
    title: 'تاریخ‌های تخمینی',
    subtitle: 'فقط نمایش روی تقویم تغییر می‌کند',
    icon: 'calendar',
  },
  { field: 'showFertileWindow', title: 'بازهٔ باروری تخمینی', icon: 'fertile', estimate: true },
  { field: 'showOvulation', title: 'تخمک‌گذاری تخمینی', icon: 'ovulation', estimate: true },
  { field: 'showPms', title: 'PMS ثبت‌شده و تخمینی', icon: 'pms' },
] as const;

const outcomes = {
  saving: 'در حال ذخیره…',
  saved: 'فیلتر ذخیره شد.',
  failed: 'فیلتر ذخیره نشد. دوباره تلاش کن.',
};

export function CalendarFiltersScreen() {
  const styles = useThemedStyles(sheet);
  const { today } = useCycle();
  const current = useCalendarFilters();
  const { filters } = current;
  const { save, outcome, busy } = useFilterSaving(current);
  const [legend, setLegend] = useState(false);
  const [search, setSearch] = useState('');
  const searching = search.trim() !== '';
  return (
    <JournalPage title="فیلتر تقویم" onClose={() => leaveScreen('/(app)/calendar')}>
      {!searching && (
        <SettingsNote>انتخاب کن چه نشانه‌ها و علائمی روی تقویم دیده شوند.</SettingsNote>
      )}
      {current.loading || current.error ? (
        <ReadingState loading={current.loading} error={current.error} onRetry={current.retry} />
      ) : (
        <>
          {!searching && (
            <>
              <GroupLabel title="نشانه‌های تقویم" />
              <SettingsCard>
                {switches.map(({ field, ...row }, index) => (
                  <SwitchRow
                    key={field}
                    title={row.title}
                    subtitle={'subtitle' in row ? row.subtitle : undefined}
                    icon={row.icon}
                    value={filters[field]}
                    divided={index < switches.length - 1}
                    disabled={busy || ('estimate' in row && !filters.showPredictions)}
                    onChange={(value) => save({ [field]: value })}
                  />
                ))}
              </SettingsCard>
            </>
          )}
          <SymptomFilters
            chosen={filters.symptoms}
            today={today}
            busy={busy}
            search={search}
            onSearch={setSearch}
            onChange={(symptoms) => save({ symptoms })}
          />
          <SettingsCard>
            <LinkRow title="راهنمای نشانه‌های تقویم" onPress={() => setLegend(true)} />
          </SettingsCard>
        </>
      )}
      {outcome && (
        <AppText aria-live="polite" style={[styles.outcome, outcome === 'failed' && styles.failed]}>
          {outcomes[outcome]}
        </AppText>
      )}

      {legend && (
        <CalendarSheet title="نشانه‌های تقویم" onClose={() => setLegend(false)}>
          <CalendarLegend />
        </CalendarSheet>
      )}
    </JournalPage>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    outcome: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      textAlign: 'center',
      color: colors.home.muted,
    },
    failed: { color: colors.danger },
  });
