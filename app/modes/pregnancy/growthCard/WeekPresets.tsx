/*
 * Offers the starting week of each growth stage as a button and marks the one whose words are
 * shown. It holds no choice of its own: a press reports the week, and the mark moves when the
 * parent passes a new `chosen`.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import { pregnancyReferenceWeeks } from '../growth';

/**
 * `chosen` is compared exactly with the starting weeks, so it has to be one of them. At week 14
 * the parent passes 12, the start of that stage; passing 14 itself would mark nothing.
 */
type Props = {
  /** The first week of the shown stage. */
  chosen: number;
  /**
   * Gets the stage's starting week as it stands; keeping it in range is up to the receiver.
   */
  onChoose: (week: number) => void;
};

/** The weeks on which something new is told. */
export function WeekPresets({ chosen, onChoose }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.block}>
      <AppText role="heading" weight="bold" style={styles.heading}>
        مرور هفته‌ها
      </AppText>
      <View style={styles.weeks}>
        {pregnancyReferenceWeeks.map((week) => (
          <Choice
            key={week}
            role="button"
            label={`نمایش هفته ${toUiDigits(week)}`}
            chosen={week === chosen}
            onPress={() => onChoose(week)}
            style={styles.week}
            chosenStyle={styles.chosen}
          >
            <AppText weight="semibold" style={styles.number}>
              {week}
            </AppText>
          </Choice>
        ))}
      </View>
      <AppText style={styles.note}>
        این صفحه برای مرور تصویرها و توضیح‌های رشد است. انتخاب هفته، زمان بارداری حساب را تغییر
        نمی‌دهد.
      </AppText>
    </View>
  );
}

/**
 * A basis of 22% lets at most four weeks share a line, as a fifth would need 110%. Growing fills
 * what is left, so a shorter last line has wider buttons.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.md },
    heading: { ...homeTypography.heading, color: colors.home.ink },
    weeks: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    week: {
      minHeight: 48,
      flexBasis: '22%',
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    chosen: { borderColor: colors.home.accent, backgroundColor: colors.home.accentSoft },
    number: { ...homeTypography.body, textAlign: 'center', color: colors.home.ink },
    note: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
