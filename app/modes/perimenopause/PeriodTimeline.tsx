import { type DateKey, dateNumber, daysBetween } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Card } from '@/core/Card';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';

/** As many periods as fit side by side. */
const MOST = 5;
/** From the box's edges to the first start and to today. */
const INSET = 14;
const GAP_LABEL = 60;

const logPeriod = () => router.push('/(app)/log-period');
const inDays = (count: number) => `${toUiDigits(count)} روز`;

type Props = { starts: DateKey[]; today: DateKey };

/** How far apart her last periods began. */
export function PeriodTimeline({ starts, today }: Props) {
  const styles = useThemedStyles(sheet);
  const recent = starts.slice(-MOST);
  const newest = recent.at(-1);
  if (!newest) return <NoPeriods />;
  const ago = daysBetween(newest, today);
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.texts}>
          <AppText role="heading" weight="bold" style={styles.title}>
            پریود در ماه‌های اخیر
          </AppText>
          <AppText weight="semibold" style={styles.latest}>
            {`آخرین پریود: ${formatDateKey(newest)} · ${ago === 0 ? 'امروز' : `${inDays(ago)} پیش`}`}
          </AppText>
        </View>
        <Press onPress={logPeriod} style={styles.link}>
          <AppText weight="semibold" style={styles.linkLabel}>
            ثبت پریود
          </AppText>
        </Press>
      </View>
      <Line starts={recent} today={today} />
      <AppText style={styles.note}>فاصله‌ها از تاریخ‌هایی که ثبت کرده‌ای محاسبه شده‌اند.</AppText>
    </Card>
  );
}

function NoPeriods() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Card>
      <AppText role="heading" weight="bold" style={styles.title}>
        هنوز پریودی ثبت نشده
      </AppText>
      <AppText style={styles.text}>
        تاریخ پریودها را ثبت کن تا فاصله آن‌ها را کنار علائم ببینی.
      </AppText>
      <Press label="ثبت پریود" onPress={logPeriod} style={styles.button}>
        <Icon name="period" size={18} color={colors.purple} />
        <AppText weight="semibold" style={styles.buttonLabel}>
          ثبت پریود
        </AppText>
      </Press>
    </Card>
  );
}

/** Time runs from right to left and ends today. */
function Line({ starts, today }: { starts: DateKey[]; today: DateKey }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [width, setWidth] = useState(0);
  const days = starts.map(dateNumber);
  const [oldest = 0] = days;
  const span = Math.max(1, dateNumber(today) - oldest);
  const at = (day: number) => INSET + (width - 2 * INSET) * (1 - (day - oldest) / span);
  const gaps = days.slice(1).map((day, index) => {
    const before = days[index] ?? day;
    return { middle: (before + day) / 2, label: inDays(day - before) };
  });
  const spoken = gaps.map(({ label }) => label).join('، ') || 'فقط یک پریود ثبت شده';
  return (
    <View
      accessible
      role="img"
      aria-label={`فاصله پریودهای اخیر: ${spoken}`}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.box}
    >
      {width > 0 && (
        <>
          <View style={styles.line} />
          {days.map((day) => (
            <View key={day} style={[styles.start, { left: at(day) - 13 }]}>
              <Icon name="period" variant="filled" size={14} color={colors.log.sex.icon} />
            </View>
          ))}
          {gaps.map(({ middle, label }) => (
            <AppText key={middle} style={[styles.gap, { left: at(middle) - GAP_LABEL / 2 }]}>
              {label}
            </AppText>
          ))}
          <View style={styles.today} />
          <AppText weight="semibold" style={styles.todayLabel}>
            امروز
          </AppText>
        </>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    head: { flexDirection: 'row-reverse', gap: spacing.sm },
    texts: { flex: 1 },
    title: { ...homeTypography.heading, color: colors.home.ink },
    text: { ...homeTypography.body, color: colors.home.muted },
    latest: { ...homeTypography.body, color: colors.purple },
    link: { minHeight: 44, justifyContent: 'center' },
    linkLabel: { ...homeTypography.caption, color: colors.home.ink },
    button: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignSelf: 'flex-end',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.purple,
      borderRadius: radius.pill,
    },
    buttonLabel: { ...homeTypography.body, color: colors.purple },
    box: { height: 72 },
    line: {
      position: 'absolute',
      top: 26,
      left: INSET,
      right: INSET,
      height: 2,
      backgroundColor: colors.home.line,
    },
    start: {
      position: 'absolute',
      top: 14,
      width: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.accentSoft,
    },
    gap: {
      ...homeTypography.tiny,
      position: 'absolute',
      top: 46,
      width: GAP_LABEL,
      textAlign: 'center',
      color: colors.home.muted,
    },
    today: {
      position: 'absolute',
      top: 8,
      left: INSET - 3,
      width: 6,
      height: 38,
      borderRadius: radius.pill,
      backgroundColor: colors.home.ink,
    },
    todayLabel: {
      ...homeTypography.tiny,
      position: 'absolute',
      top: 48,
      left: 0,
      color: colors.home.ink,
    },
    note: { ...homeTypography.tiny, color: colors.home.muted },
  });
