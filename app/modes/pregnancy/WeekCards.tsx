/*
 * Draws up to three week cards around the current week, and a press opens the insights tab with
 * that week as a parameter. The weeks are worked out from the one prop on each render, so there is
 * no state to keep in step. Position against the current week decides a card's caption and look.
 */
import { toUiDigits } from 'domain/digits';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

/** The last week that there is reading for. */
const LAST_WEEK = 42;

/** This week and its neighbours, each a way to what was written for it. */
export function WeekCards({ week: current }: { week: number }) {
  const styles = useThemedStyles(sheet);
  // Week 0 has no week before it, so the row then starts with the current week: 0 gives 0, 1, 2,
  // while 20 gives 19, 20, 21.
  const first = Math.max(0, current - 1);
  // The end is cut off rather than shifted: week 42 leaves 41 and 42, and week 43 leaves only 42.
  const weeks = [first, first + 1, first + 2].filter((week) => week <= LAST_WEEK);
  return (
    <View style={styles.row}>
      {weeks.map((week) => {
        const isCurrent = week === current;
        // False for the other cards, which a style list ignores, so their texts keep the colours
        // of their own styles.
        const ink = isCurrent && styles.onAccent;
        return (
          <Press
            key={week}
            label={`هفته ${toUiDigits(week)}، مطالب این هفته`}
            onPress={() =>
              router.navigate({
                pathname: '/(app)/(tabs)/insights',
                // Else the second press on a card would ask for nothing new.
                params: { week: String(week), turn: String(Date.now()) },
              })
            }
            style={[styles.card, isCurrent && styles.current, week > current && styles.ahead]}
          >
            <AppText style={[styles.small, ink]}>
              {isCurrent ? 'این هفته' : week > current ? 'پیش رو' : 'گذشته'}
            </AppText>
            <AppText style={[styles.small, ink]}>هفته</AppText>
            <AppText weight="bold" style={[styles.number, ink]}>
              {week}
            </AppText>
          </Press>
        );
      })}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', gap: spacing.sm },
    card: {
      flex: 1,
      alignItems: 'center',
      paddingVertical: spacing.md,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    current: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    ahead: { opacity: 0.72 },
    small: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
    number: { ...homeTypography.forecast, textAlign: 'center', color: colors.home.ink },
    onAccent: { color: colors.home.accentInk },
  });
