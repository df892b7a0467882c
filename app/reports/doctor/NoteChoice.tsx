import type { DateKey } from 'domain/dateKeys';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import type { Entries } from '../figures/days';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { reportDate } from './reportWords';
import type { Composer } from './useComposer';

type Props = { entries: Entries; start: DateKey; today: DateKey; composer: Composer };

/** One of her notes may stand on the first page. */
export function NoteChoice({ entries, start, today, composer }: Props) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  const notes = [...entries.values()]
    .filter(({ date, note }) => start <= date && date <= today && note.trim() !== '')
    .reverse();
  if (notes.length === 0) return null;
  return (
    <Card>
      <ReportTitle title="یادداشت صفحهٔ اول" />
      <AppText style={report.muted}>
        می‌توانی یک یادداشت را برای خلاصهٔ پزشک انتخاب کنی. متن کامل یادداشت‌ها هم در بخش یادداشت‌ها
        می‌آید.
      </AppText>
      <ScrollView nestedScrollEnabled style={styles.notes}>
        {notes.map(({ date, note }) => {
          const chosen = date === composer.details.selectedNoteDate;
          const day = reportDate(date);
          return (
            <Choice
              key={date}
              role="checkbox"
              label={`${day}: ${note}`}
              chosen={chosen}
              onPress={() => composer.change({ selectedNoteDate: chosen ? undefined : date })}
              style={styles.note}
            >
              <Icon
                name={chosen ? 'chosen' : 'note'}
                variant={chosen ? 'filled' : 'outline'}
                size={20}
                color={chosen ? colors.home.accent : colors.home.muted}
              />
              <View style={report.free}>
                <AppText weight="semibold" style={report.body}>
                  {chosen ? `انتخاب شده: ${day}` : day}
                </AppText>
                <AppText numberOfLines={2} style={report.muted}>
                  {note}
                </AppText>
              </View>
            </Choice>
          );
        })}
      </ScrollView>
    </Card>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    // However many there are, the way to send the report stays in reach.
    notes: { maxHeight: 320 },
    note: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'flex-start',
      gap: spacing.sm,
      paddingTop: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
  });
