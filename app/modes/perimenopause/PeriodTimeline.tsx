import { type DateKey, daysBetween } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { PeriodLine } from '@/reports/charts/PeriodLine';

/** As many periods as fit side by side. */
const MOST = 5;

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
        <Press onPress={openPeriodEditor} style={styles.link}>
          <AppText weight="semibold" style={styles.linkLabel}>
            ثبت پریود
          </AppText>
        </Press>
      </View>
      <PeriodLine label="فاصله پریودهای اخیر" starts={recent} today={today} />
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
      <BaseButton
        label="ثبت پریود"
        icon={<Icon name="period" size={18} color={colors.purple} />}
        onPress={openPeriodEditor}
        ink={colors.purple}
        style={styles.button}
        labelStyle={homeTypography.body}
      />
    </Card>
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
      alignSelf: 'flex-end',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.purple,
      borderRadius: radius.pill,
    },
    note: { ...homeTypography.tiny, color: colors.home.muted },
  });
