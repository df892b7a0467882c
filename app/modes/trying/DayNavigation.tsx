/*
 * Offers three buttons that change the selected day: one back, one forward and, between them, a
 * return to today. The selection lives in the shared journal store, so this row just writes to it
 * and gets the result back through its selected prop.
 */
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { useJournalDay } from '@/cycle/data/journalDay';

/**
 * hasDial tells whether a dial is on show to tap or drag, and changes nothing but the hint.
 */
type Props = { selected: DateKey; today: DateKey; hasDial: boolean };

/** Steps from day to day, as the dial does in one movement. */
export function DayNavigation({ selected, today, hasDial }: Props) {
  // No bounds are set here: the next arrow also passes days after today to select.
  const select = useJournalDay((day) => day.select);
  // Seen just while today is selected; on another day the middle button reads as the way back.
  const hint = hasDial ? 'روی حلقه بزن یا نشانگر را بکش' : 'امروز';
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <Press label="روز قبل" onPress={() => select(addDateDays(selected, -1))} style={styles.arrow}>
        <Icon name="back" size={20} />
      </Press>
      <Press label="بازگشت به امروز" onPress={() => select(today)} style={styles.middle}>
        <AppText style={styles.text}>{selected === today ? hint : 'بازگشت به امروز'}</AppText>
      </Press>
      <Press label="روز بعد" onPress={() => select(addDateDays(selected, 1))} style={styles.arrow}>
        <Icon name="next" size={20} />
      </Press>
    </View>
  );
}

/**
 * Arrows and middle are at least 44 high, to be easy to hit with a finger.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center' },
    arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, minHeight: 44, justifyContent: 'center' },
    text: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
