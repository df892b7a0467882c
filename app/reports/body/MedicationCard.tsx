import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { DayCells } from '../charts/DayCells';
import { type Entries, lastDays, medicationDays } from '../figures/days';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';

type Props = { entries: Entries; today: DateKey; title?: string };

/** On which of the last four weeks' days she took what. */
export function MedicationCard({ entries, today, title = 'داروها و مکمل‌ها' }: Props) {
  const { home } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  const medicines = medicationDays(entries, lastDays(today, 28));
  return (
    <Card>
      <ReportTitle title={title} detail="28 روز اخیر" />
      {medicines.map(({ name, days }) => {
        const count = `${days.filter(Boolean).length} از 28 روز`;
        return (
          <View
            key={name}
            accessible
            role="img"
            aria-label={toUiDigits(`${name}: ${count}`)}
            style={styles.medicine}
          >
            <View style={report.between}>
              <AppText weight="semibold" style={[report.body, report.free]}>
                {name}
              </AppText>
              <AppText style={report.muted}>{count}</AppText>
            </View>
            <View style={styles.days}>
              <DayCells cells={days.map((taken) => (taken ? home.sage : home.pressed))} size={16} />
            </View>
          </View>
        );
      })}
      {medicines.length === 0 && (
        <ReportEmpty
          title="دارو یا مکملی ثبت نشده"
          detail="نام دارو یا مکمل را در فرم ثبت روزانه اضافه کن."
          action={{ label: 'ثبت برای امروز', onPress: () => openLog(today, 'medications') }}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  medicine: { gap: spacing.xs },
  days: { flexDirection: 'row-reverse' },
});
