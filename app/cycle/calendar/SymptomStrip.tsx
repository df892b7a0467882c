/*
 * Lists the followed symptoms with a coloured dot each, and under them one line about the entries:
 * loading or failure while there is no data, otherwise whether any logged day carries one of the
 * symptoms. It doesn't search the entries itself; the calendar hands in the answer.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, spacing } from '@/core/design/tokens';
import type { ResourceState } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingState } from '@/core/widgets/ReadingState';
import { useSymptomColors } from './timeline/SymptomDots';

type Props = {
  /**
   * The labels also serve as keys, so they must not repeat.
   */
  symptoms: string[];
  /**
   * Only the presence of the data counts here, hence the unknown type. An empty list is truthy and
   * passes as loaded, which leads to the words for nothing logged yet.
   */
  entries: ResourceState<unknown>;
  /** At least one day carries one of them. */
  found: boolean;
};

/** Names the symptoms that she follows on the calendar, by their colours. */
export function SymptomStrip({ symptoms, entries, found }: Props) {
  const styles = useThemedStyles(sheet);
  // Colours go by position: the third symptom gets colors[2]. The order of the list therefore
  // decides the colour, and reordering it recolours the strip.
  const colors = useSymptomColors();
  return (
    <View style={styles.strip}>
      <View style={styles.labels}>
        {symptoms.map((label, index) => (
          <View key={label} style={styles.label}>
            <View style={[styles.dot, { backgroundColor: colors[index] }]} />
            <AppText style={styles.text}>{label}</AppText>
          </View>
        ))}
      </View>
      {!entries.data ? (
        <ReadingState
          loading={entries.loading}
          error={entries.error}
          onRetry={entries.retry}
          loadingTitle="در حال دریافت علائم"
          errorTitle="علائم دریافت نشد"
        />
      ) : (
        <AppText style={styles.caption}>
          {found ? 'نقطه‌های رنگی، علائم ثبت‌شده‌اند.' : 'برای علامت‌های انتخاب‌شده هنوز ثبتی نیست.'}
        </AppText>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    strip: { paddingHorizontal: spacing.xl, paddingBottom: spacing.sm },
    labels: { flexDirection: 'row-reverse', flexWrap: 'wrap', columnGap: spacing.lg },
    label: { flexDirection: 'row-reverse', alignItems: 'center', gap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    text: { ...calendarTypography.caption, color: colors.ink },
    caption: { ...calendarTypography.caption, color: colors.muted },
  });
