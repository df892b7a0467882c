import { spotting } from 'domain/labels';
import { matching } from 'domain/search';
import { useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { isMetricKind, metricDefinitions } from '@/diary/metrics';
import { GuideTip } from '@/guide/GuideTip';
import { LabelChips } from '../kit/LabelChips';
import { LoggerCard } from '../kit/LoggerCard';
import type { EditedDays } from '../useDailyDrafts';
import { searchCategories, toggleLabel } from '../vocabulary';
import { measurementCards } from './MeasurementCards';
import {
  ContraceptivePillCard,
  nameLabel,
  OtherPillsCard,
  otherPillsTitle,
  pillTitle,
} from './MedicationCards';
import { NoteCard, noteTitle } from './NoteCard';
import { SpottingAdvice } from './SpottingAdvice';
import type { useMetricJump } from './useMetricJump';

/** The first of the categories fill the screen; the rest is drawn right after them. */
const CARDS_IN_SIGHT = 2;

type Props = {
  days: EditedDays;
  placed: ReturnType<typeof useMetricJump>['placed'];
  search: string;
  medication: string;
  onMedication: (name: string) => void;
  onAddMedication: () => void;
};

/**
 * The cards lie in the list itself, which scrolls to where they say they are. A search leaves
 * nothing but what it finds: on a small phone the keyboard hides all that stands below the first.
 */
export function DayCards({ days, placed, search, ...typing }: Props) {
  const styles = useThemedStyles(sheet);
  const { entry, update, date } = days;
  const toggle = (label: string) =>
    update(({ symptoms }) => ({ symptoms: toggleLabel(symptoms, label) }));
  const complete = useDeferredValue(true, false);
  const searching = search.trim() !== '';
  const isSearched = matching(search);
  const categories = searchCategories(search);
  const measurements = Object.entries(measurementCards).filter(
    ([metric]) => isMetricKind(metric) && isSearched(metricDefinitions[metric].title),
  );
  const shows = {
    pill: isSearched(pillTitle),
    otherPills: [otherPillsTitle, nameLabel].some(isSearched),
    note: isSearched(noteTitle),
  };
  const found = categories.length + measurements.length > 0 || Object.values(shows).includes(true);
  const measured = (
    <>
      {measurements.map(([metric, MeasurementCard]) => (
        <MeasurementCard
          // Its field reads the number once: again when the day was read anew.
          key={`${metric}:${date}:${entry.revision}`}
          entry={entry}
          onChange={update}
          onLayout={placed(metric)}
        />
      ))}
      {shows.note && <NoteCard note={entry.note} onChange={(note) => update(() => ({ note }))} />}
    </>
  );
  return (
    <>
      {!searching && (
        <>
          <GuideTip id="symptoms" />
          <LoggerCard>
            <AppText style={styles.hint}>
              ثبت‌ها در حساب شخصی تو ذخیره می‌شوند. ثبت‌ها پس از ذخیره از همین حساب قابل دریافت‌اند.
            </AppText>
          </LoggerCard>
          <AppText role="heading" weight="bold" style={styles.heading}>
            ثبت‌های این روز
          </AppText>
        </>
      )}
      {!found && (
        <LoggerCard>
          <AppText style={styles.hint}>موردی پیدا نشد. واژه کوتاه‌تری را جست‌وجو کن.</AppText>
        </LoggerCard>
      )}
      {/* Before the labels: «آب» lies in «رابطه», too. */}
      {searching && measured}
      {(complete ? categories : categories.slice(0, CARDS_IN_SIGHT)).map(
        ({ title, items, icon, tint }) => (
          <LoggerCard
            key={title}
            title={title}
            onLayout={tint === 'activity' ? placed('activity') : undefined}
          >
            <LabelChips
              labels={items}
              icon={icon}
              tint={tint}
              logged={entry.symptoms}
              onToggle={toggle}
            />
            {items.includes(spotting) && entry.symptoms.includes(spotting) && (
              <SpottingAdvice day={date} />
            )}
          </LoggerCard>
        ),
      )}
      {complete && (
        <>
          {shows.pill && <ContraceptivePillCard logged={entry.symptoms} onToggle={toggle} />}
          {shows.otherPills && (
            <OtherPillsCard
              medications={entry.medications}
              name={typing.medication}
              onType={typing.onMedication}
              onAdd={typing.onAddMedication}
              onChange={(medications) => update(() => ({ medications }))}
              onLayout={placed('medications')}
            />
          )}
          {!searching && measured}
        </>
      )}
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    hint: { ...readingTypography.caption, color: colors.home.muted },
    heading: { ...readingTypography.heading, marginTop: spacing.sm, color: colors.home.ink },
  });
