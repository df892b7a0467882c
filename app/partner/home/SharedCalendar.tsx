import type { PartnerSharedView } from 'domain/api/partner';
import { parseISODate } from 'domain/dateKeys';
import {
  addJalaliMonths,
  daysOfJalaliMonth,
  formatJalali,
  isoDateLocal,
  persianWeekdays,
  startOfJalaliMonth,
  weekdayColumn,
} from 'domain/jalali';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { useToday } from '@/core/useToday';
import { AppText } from '@/core/widgets/AppText';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { Press } from '@/core/widgets/Press';
import { partnerStyles } from '../partnerStyles';
import { sharedDay } from '../sharedEstimates';

const MOST_MONTHS = 12;

/** The shared estimates on a month, a year back and a year ahead. */
export function SharedCalendar({ shared }: { shared: PartnerSharedView }) {
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  const [offset, setOffset] = useState(0);
  const today = useToday();
  const hasDates = (['cycle', 'fertility', 'pregnancy'] as const).some((scope) =>
    shared.scopes.includes(scope),
  );
  if (!hasDates) return <JournalNotice>اجازهٔ نمایش تقویم داده نشده است.</JournalNotice>;

  const now = parseISODate(today) ?? new Date();
  const first = startOfJalaliMonth(addJalaliMonths(now, offset));
  const turn = (label: string, spoken: string, by: number) => (
    <Press
      label={spoken}
      disabled={offset === by * MOST_MONTHS}
      onPress={() => setOffset(offset + by)}
      style={styles.turn}
      offStyle={styles.off}
    >
      <AppText weight="semibold" style={text.body}>
        {label}
      </AppText>
    </Press>
  );
  return (
    <JournalCard>
      <View style={styles.month}>
        {turn('قبلی', 'ماه قبل', -1)}
        <AppText weight="bold" style={text.body}>
          {formatJalali(first, 'MMMM yyyy')}
        </AppText>
        {turn('بعدی', 'ماه بعد', 1)}
      </View>
      <View style={styles.grid}>
        {persianWeekdays.map((name) => (
          <AppText key={name} style={[text.caption, styles.cell, styles.weekday]}>
            {name}
          </AppText>
        ))}
        {persianWeekdays.slice(0, weekdayColumn(first)).map((name) => (
          <View key={`before-${name}`} style={styles.cell} />
        ))}
        {daysOfJalaliMonth(first).map((day) => (
          <DayCell key={day.getTime()} day={day} shared={shared} today={today} />
        ))}
      </View>
      <AppText style={text.caption}>
        بنفش: بازهٔ شروع پریود تخمینی · سبز: باروری تخمینی · کادر رنگی: تخمک‌گذاری یا موعد زایمان
        تخمینی
      </AppText>
      <AppText style={text.caption}>
        روز بدون علامت به معنی نبودن احتمال بارداری نیست. فقط تاریخ‌های به‌اشتراک‌گذاشته‌شده نمایش داده
        می‌شوند.
      </AppText>
    </JournalCard>
  );
}

type CellProps = { day: Date; shared: PartnerSharedView; today: string };

function DayCell({ day, shared, today }: CellProps) {
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  const key = isoDateLocal(day);
  const { period, fertile, ovulation } = sharedDay(shared, key);
  const due = shared.pregnancy?.dueDate === key;
  const spoken = [
    formatJalali(day, 'd MMMM'),
    period && 'شروع پریود تخمینی',
    fertile && 'باروری تخمینی',
    ovulation && 'تخمک‌گذاری تخمینی',
    due && 'موعد تخمینی زایمان',
  ];
  return (
    <View
      accessible
      role="img"
      aria-label={spoken.filter(Boolean).join('، ')}
      style={[
        styles.cell,
        period && styles.period,
        fertile && styles.fertile,
        (ovulation || due) && styles.framed,
        key === today && styles.today,
      ]}
    >
      <AppText style={text.body}>{formatJalali(day, 'd')}</AppText>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    month: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    turn: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    off: { opacity: 0.35 },
    grid: { flexDirection: 'row-reverse', flexWrap: 'wrap', marginBottom: spacing.md },
    cell: {
      width: `${100 / 7}%`,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    weekday: { ...readingTypography.caption, textAlign: 'center', textAlignVertical: 'center' },
    period: { backgroundColor: home.lilacSoft },
    fertile: { backgroundColor: home.sageSoft },
    framed: { borderWidth: 2, borderColor: home.accent },
    today: { borderWidth: 1, borderColor: home.ink },
  });
