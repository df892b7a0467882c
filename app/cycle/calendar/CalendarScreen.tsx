/*
 * Draws the calendar from the cycle snapshot, the PMS data, the filters and the logged entries,
 * which useDayMarks turns into the marks that timeline and day sheet share. The chosen day comes
 * from useJournalDay, while month and mode come from useCalendarView: touching a day changes the
 * first, the header and a pressed month change the second. Mode and revision form the timeline's
 * key, so a change in either mounts a new timeline that starts at the view's anchor. Without cycle
 * data a loading or failure state takes the timeline's place, and the header stays usable.
 */
import { parseISODate, tehranDateKey } from 'domain/dateKeys';
import { isoDateLocal } from 'domain/jalali';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, shadow, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { CalendarButton } from '@/core/widgets/buttons/CalendarButton';
import { ReadingState } from '@/core/widgets/ReadingState';
import { useCycle } from '@/cycle/data/useCycle';
import { usePms } from '@/cycle/data/usePms';
import { markGuideTask } from '@/guide/guideStore';
import { CycleState } from '../CycleState';
import { useJournalDay } from '../data/journalDay';
import { DaySheet } from './DaySheet';
import { useCalendarEntries } from './filters/useCalendarEntries';
import { useCalendarFilters } from './filters/useCalendarFilters';
import { CalendarFrame } from './kit/CalendarFrame';
import { CalendarHeader } from './kit/CalendarHeader';
import { CalendarIcon } from './kit/CalendarIcon';
import { CalendarLegend } from './kit/CalendarLegend';
import { CalendarSheet } from './kit/CalendarSheet';
import { SymptomStrip } from './SymptomStrip';
import { CalendarTimeline } from './timeline/CalendarTimeline';
import { CalendarWeekdays } from './timeline/CalendarWeekdays';
import { useCalendarTour } from './useCalendarTour';
import { useCalendarView } from './useCalendarView';
import { useDayMarks } from './useDayMarks';

export function CalendarScreen() {
  const { date } = useLocalSearchParams<{ date?: string }>();
  // Another date in the route gives another key, so the content is mounted afresh: the view starts
  // from that date and no sheet stays open. Without a date the key is constant and the state is
  // kept.
  return <CalendarContent key={date ?? 'calendar'} requestedDate={date} />;
}

function CalendarContent({ requestedDate }: { requestedDate: string | undefined }) {
  const styles = useThemedStyles(sheet);
  const { date: selected, select } = useJournalDay();
  const cycle = useCycle();
  const { data: pms } = usePms();
  const { filters } = useCalendarFilters();
  // With no followed symptoms the strip is left out, and the entries hook is told so through the
  // same flag.
  const follows = filters.symptoms.length > 0;
  const entries = useCalendarEntries(follows);
  // Snapshot, PMS data and entries may each still be undefined here. The result is spread over the
  // timeline and also asked for the sheet's name and symptoms, so both tell the same about a day.
  const marks = useDayMarks({
    snapshot: cycle.data,
    pms,
    entries: entries.data,
    filters,
    today: cycle.today,
  });
  // The timeline reports its month through follow, and visibleMonth is called at the press. A
  // change of mode or a new period entry thus starts from the month she has scrolled to, not from
  // the anchor where the timeline was mounted.
  const { view, jump, visibleMonth, follow } = useCalendarView(requestedDate);
  // One value for both sheets means that they can't be open together. The legend replaces the day
  // sheet, and closing it leads back to the calendar, not to the day.
  const [sheetShown, setSheet] = useState<'day' | 'legend'>();

  // Runs after the first render and again when the requested date changes. Without a requested
  // date the day that was already selected stays.
  useEffect(() => {
    if (requestedDate) select(requestedDate);
  }, [requestedDate, select]);

  useEffect(() => markGuideTask('open-calendar'), []);
  // Both targets exist only in the branch with cycle data, so the tour waits for it, and it pauses
  // while a sheet lies over them. The targets are marked as not collapsable so that Android keeps
  // native views to measure.
  const { grid, actions } = useCalendarTour(cycle.data !== undefined && !sheetShown);

  // The sheet holds no day of its own but reads the selected one, so the day has to be selected
  // along with opening it.
  const openDay = (day: string) => {
    select(day);
    setSheet('day');
  };
  // Today is worked out at the press, so a calendar left open over midnight in Tehran still goes
  // to the right day. It also leads back to month mode from any other.
  const backToToday = () => {
    const today = tehranDateKey();
    select(today);
    jump('month', parseISODate(today) ?? new Date());
  };
  // A day without followed symptoms may give undefined; the sheet needs a list, and an empty one
  // hides its line.
  const followed = marks.symptomsFor(selected)?.map(({ label }) => label) ?? [];

  return (
    <CalendarFrame>
      <CalendarHeader
        title="تقویم"
        mode={view.mode}
        onMode={(mode) => jump(mode, visibleMonth())}
        onClose={leaveScreen}
        action={
          <CalendarIcon
            icon="filter"
            label="فیلتر تقویم"
            onPress={() => router.push('/(app)/calendar-filters')}
          />
        }
      />
      {follows && (
        <SymptomStrip
          symptoms={filters.symptoms}
          entries={entries}
          found={
            entries.data?.some(({ date }) => (marks.symptomsFor(date)?.length ?? 0) > 0) ?? false
          }
        />
      )}
      {cycle.data ? (
        <>
          {view.mode === 'month' && <CalendarWeekdays />}
          <View ref={grid} collapsable={false} style={styles.timeline}>
            <CalendarTimeline
              key={`${view.mode}-${view.revision}`}
              initialMonth={view.anchor}
              mode={view.mode}
              onVisibleMonth={follow}
              onMonthPress={(month) => jump('month', month)}
              onSelect={openDay}
              {...marks}
            />
            <View pointerEvents="box-none" style={styles.float}>
              <View ref={actions} collapsable={false} style={styles.actions}>
                <CalendarButton
                  label={cycle.data.periodDays.length > 0 ? 'ویرایش تاریخ‌های پریود' : 'ثبت پریود'}
                  onPress={() =>
                    router.push({
                      pathname: '/(app)/log-period',
                      params: {
                        date: isoDateLocal(visibleMonth()),
                        returnTo: 'calendar',
                      },
                    })
                  }
                />
                <CalendarButton text label="امروز" onPress={backToToday} />
              </View>
            </View>
          </View>
          <CycleState cycle={cycle} />
        </>
      ) : (
        <ReadingState
          loading={cycle.loading}
          error={cycle.error}
          onRetry={cycle.retry}
          loadingTitle="در حال دریافت تقویم"
          errorTitle="تقویم بارگذاری نشد"
        />
      )}
      {sheetShown === 'day' && (
        <DaySheet
          day={selected}
          today={cycle.today}
          name={marks.nameFor(selected)}
          snapshot={cycle.data}
          symptoms={followed}
          onClose={() => setSheet(undefined)}
          onLegend={() => setSheet('legend')}
        />
      )}
      {sheetShown === 'legend' && (
        <CalendarSheet title="نشانه‌های تقویم" onClose={() => setSheet(undefined)}>
          <CalendarLegend />
        </CalendarSheet>
      )}
    </CalendarFrame>
  );
}

/**
 * The float spans the full width over the timeline just to centre the buttons. It lets touches
 * through beside them, or the days underneath could not be pressed there.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    timeline: { flex: 1 },
    float: { position: 'absolute', left: 0, right: 0, bottom: spacing.xxl, alignItems: 'center' },
    actions: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xs,
      borderWidth: 1,
      borderColor: colors.line,
      borderRadius: radius.pill,
      backgroundColor: colors.surface,
      ...shadow.card,
    },
  });
