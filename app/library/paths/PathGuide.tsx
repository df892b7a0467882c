/*
 * Draws a row of short facts about a learning path and, below it, a box with its goal and
 * outcomes. The path comes ready from `learningPaths`, which puts the description in place of a
 * missing guide and gives it no outcomes. The box then holds the goal alone, without the second
 * heading. Outcomes serve as their own keys, so within one path their texts have to differ.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BodyDot } from '@/core/widgets/BodyDot';
import { Icon, type IconName } from '@/core/widgets/icons';
import { type LearningPath, pathReadingMinutes } from './learningPaths';

/** How long a path is, what it is for and what she will have from it. */
export function PathGuide({ path }: { path: LearningPath }) {
  const styles = useThemedStyles(sheet);
  // Lessons of 5 and 7 minutes give 12; if one of them gives no time or 0, this is undefined and
  // the clock is left out. The sum can't come out as a bare 0, which React Native would refuse to
  // draw outside a text.
  const minutes = pathReadingMinutes(path);
  const { goal, outcomes } = path.guide;
  return (
    <>
      <View style={styles.facts}>
        <Fact icon="education" text={`${path.lessons.length} درس`} />
        {minutes && <Fact icon="clock" text={`${minutes} دقیقه مطالعه`} />}
      </View>
      <View style={styles.box}>
        <AppText weight="bold" style={styles.text}>
          هدف این مسیر
        </AppText>
        <AppText style={styles.text}>{goal}</AppText>
        {outcomes.length > 0 && (
          <AppText weight="bold" style={[styles.text, styles.after]}>
            پس از پایان مسیر
          </AppText>
        )}
        {outcomes.map((outcome) => (
          <View key={outcome} style={styles.outcome}>
            <BodyDot />
            <AppText style={[styles.text, styles.outcomeText]}>{outcome}</AppText>
          </View>
        ))}
      </View>
    </>
  );
}

function Fact({ icon, text }: { icon: IconName; text: string }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={16} color={colors.home.muted} />
      <AppText style={styles.factText}>{text}</AppText>
    </View>
  );
}

/**
 * The gap of `box` already parts its children, and `after` adds to it above the second heading.
 * `outcomeText` takes the width left beside the dot, so that a long outcome wraps there.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    facts: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      columnGap: spacing.lg,
      marginTop: spacing.sm,
    },
    fact: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    factText: { ...readingTypography.caption, color: colors.home.muted },
    box: {
      gap: spacing.xs,
      marginVertical: spacing.lg,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: colors.home.lilacSoft,
    },
    text: { ...readingTypography.body, color: colors.home.ink },
    after: { marginTop: spacing.sm },
    outcome: { flexDirection: 'row-reverse', gap: spacing.sm },
    outcomeText: { flex: 1 },
  });
