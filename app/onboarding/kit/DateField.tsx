/*
 * Shows one Jalali month with the picked day written above it and a button at either side to
 * change the month. The month on show is the field's own state, but the picked day belongs to the
 * parent: a press in JalaliMonth goes to onSelect and shows only once value comes back. The month
 * buttons compare whole months, so a bound in the middle of a month still lets that month open,
 * and JalaliMonth closes the days beyond it.
 */
import { type DateKey, parseISODate } from 'domain/dateKeys';
import { addJalaliMonths, formatJalali } from 'domain/jalali';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { useToday } from '@/core/useToday';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { JalaliMonth } from './JalaliMonth';
import { useBroughtIntoView } from './StepScroll';

type Props = {
  value: DateKey | undefined;
  onSelect: (day: DateKey) => void;
  minDate?: DateKey;
  /** Today when missing. */
  maxDate?: DateKey;
};

/**
 * A key that can't be parsed gives the present moment, so there is a month to compare in any case.
 */
const startOf = (day: DateKey) => parseISODate(day) ?? new Date();
/** Orders months as text does. */
const monthKey = (moment: Date) => formatJalali(moment, 'yyyy-MM');

/** Picks a day of the Jalali calendar, a month at a time. */
export function DateField({ value, onSelect, minDate, maxDate: last }: Props) {
  const today = useToday();
  const maxDate = last ?? today;
  const styles = useThemedStyles(sheet);
  const picked = parseISODate(value);
  // Read once, on mounting: a later value changes the picked day but leaves the month on show as
  // it is.
  const [month, setMonth] = useState(() => picked ?? startOf(today));
  // With 1404-12 on show and a maxDate in 1405-01 the next month is open; one step later both
  // texts are equal and the button closes.
  const shown = monthKey(month);
  // The field ref surrounds the header and the days, without the text above them, and the mark
  // goes on to a single day. A StepScroll around them measures both after mounting.
  const { field, mark } = useBroughtIntoView();
  return (
    <View style={styles.field}>
      <AppText aria-live="polite" style={styles.picked}>
        {picked ? formatJalali(picked) : 'هنوز روزی انتخاب نشده'}
      </AppText>
      <View ref={field} collapsable={false}>
        <View style={styles.header}>
          <MonthStep
            icon="back"
            label="ماه قبل"
            disabled={minDate !== undefined && shown <= monthKey(startOf(minDate))}
            onPress={() => setMonth(addJalaliMonths(month, -1))}
          />
          <AppText weight="semibold" style={styles.month}>
            {formatJalali(month, 'MMMM yyyy')}
          </AppText>
          <MonthStep
            icon="next"
            label="ماه بعد"
            disabled={shown >= monthKey(startOf(maxDate))}
            onPress={() => setMonth(addJalaliMonths(month, 1))}
          />
        </View>
        <JalaliMonth
          month={month}
          selected={value}
          mark={mark}
          minDate={minDate}
          maxDate={maxDate}
          onSelect={onSelect}
        />
      </View>
    </View>
  );
}

type StepProps = {
  icon: 'back' | 'next';
  label: string;
  disabled: boolean;
  onPress: () => void;
};

/**
 * An icon alone has no text, so the label is the only name a screen reader or a test has for this
 * button.
 */
function MonthStep({ icon, label, disabled, onPress }: StepProps) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} disabled={disabled} onPress={onPress} style={styles.step}>
      <Icon name={icon} size={22} color={disabled ? home.muted : home.ink} />
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: { paddingTop: spacing.sm, paddingHorizontal: spacing.xl },
    picked: { ...readingTypography.body, color: colors.home.ink },
    header: { flexDirection: 'row-reverse', alignItems: 'center', marginTop: spacing.sm },
    month: {
      ...readingTypography.heading,
      flex: 1,
      textAlign: 'center',
      color: colors.home.ink,
    },
    step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  });
