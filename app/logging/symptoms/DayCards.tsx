import { useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { LabelChips } from '../kit/LabelChips';
import { LoggerCard } from '../kit/LoggerCard';
import type { EditedDays } from '../useDailyDrafts';
import { searchCategories, toggleLabel } from '../vocabulary';
import { measurementCards } from './MeasurementCards';
import { ContraceptivePillCard, OtherPillsCard } from './MedicationCards';
import { NoteCard } from './NoteCard';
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

/** The cards lie in the list itself, which scrolls to where they say they are. */
export function DayCards({ days, placed, search, ...typing }: Props) {
  const styles = useThemedStyles(sheet);
  const { entry, update, date } = days;
  const toggle = (label: string) =>
    update(({ symptoms }) => ({ symptoms: toggleLabel(symptoms, label) }));
  const found = searchCategories(search);
  const complete = useDeferredValue(true, false);
  return (
    <>
      <LoggerCard>
        <AppText style={styles.hint}>
          ثبت‌ها در حساب شخصی تو ذخیره می‌شوند. ثبت‌ها پس از ذخیره از همین حساب قابل دریافت‌اند.
        </AppText>
      </LoggerCard>
      {found.length === 0 && (
        <LoggerCard>
          <AppText style={styles.hint}>موردی پیدا نشد. واژه کوتاه‌تری را جست‌وجو کن.</AppText>
        </LoggerCard>
      )}
      <AppText role="heading" weight="bold" style={styles.heading}>
        ثبت‌های این روز
      </AppText>
      {(complete ? found : found.slice(0, CARDS_IN_SIGHT)).map(({ title, items, icon, tint }) => (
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
        </LoggerCard>
      ))}
      {complete && (
        <>
          {search.trim() === '' && (
            <>
              <ContraceptivePillCard logged={entry.symptoms} onToggle={toggle} />
              <OtherPillsCard
                medications={entry.medications}
                name={typing.medication}
                onType={typing.onMedication}
                onAdd={typing.onAddMedication}
                onChange={(medications) => update(() => ({ medications }))}
                onLayout={placed('medications')}
              />
            </>
          )}
          {Object.entries(measurementCards).map(([metric, MeasurementCard]) => (
            <MeasurementCard
              key={`${metric}:${date}`}
              entry={entry}
              onChange={update}
              onLayout={placed(metric)}
            />
          ))}
          <NoteCard note={entry.note} onChange={(note) => update(() => ({ note }))} />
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
