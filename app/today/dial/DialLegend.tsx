import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import type { RingDay } from '../ringDays';
import { type DialGroup, dialGroup } from './dialDays';

type Props = {
  days: RingDay[];
  highlighted: DialGroup | undefined;
  onHighlight: (group: DialGroup | undefined) => void;
};

function pmsLabel(days: RingDay[]) {
  const marks = new Set(days.flatMap(({ pms }) => pms ?? []));
  if (marks.size > 1) return 'PMS ثبت و تخمین';
  return marks.has('recorded') ? 'PMS ثبت‌شده' : 'PMS تخمینی';
}

/** The colours of the ring by name; a press brings out the days of one. */
export function DialLegend({ days, highlighted, onHighlight }: Props) {
  const { cycleRing } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const present = new Set(days.map(dialGroup));
  const chips = (['period', 'fertile', 'pms'] as const).filter((group) => present.has(group));
  if (chips.length === 0) return null;
  const labels = { period: 'پریود', fertile: 'باروری تخمینی', pms: pmsLabel(days) };
  return (
    <View style={styles.legend}>
      <View style={styles.chips}>
        {chips.map((group) => {
          const chosen = group === highlighted;
          const label = labels[group];
          return (
            <Choice
              key={group}
              role="button"
              label={chosen ? 'نمایش همهٔ روزها' : `پررنگ کردن روزهای ${label} روی حلقه`}
              chosen={chosen}
              hitSlop={{ top: 4, bottom: 4 }}
              onPress={() => onHighlight(chosen ? undefined : group)}
              style={styles.chip}
              chosenStyle={styles.chosen}
            >
              <View style={[styles.swatch, { backgroundColor: cycleRing[group] }]} />
              <AppText maxFontSizeMultiplier={1.3} style={styles.label}>
                {label}
              </AppText>
            </Choice>
          );
        })}
      </View>
      <AppText style={styles.rule}>روز انتخابی، ثبت‌شده یا تخمینی بودن را نشان می‌دهد.</AppText>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    legend: { alignItems: 'center', gap: spacing.sm },
    chips: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    chip: {
      minHeight: 36,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
    },
    chosen: { borderColor: colors.home.ink },
    swatch: { width: 14, height: 8, borderRadius: 3 },
    label: { ...homeTypography.caption, color: colors.home.ink },
    rule: { ...homeTypography.tiny, textAlign: 'center', color: colors.home.muted },
  });
