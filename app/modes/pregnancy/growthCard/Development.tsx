/*
 * Shows the title and text of one pregnancy stage with a link to the source behind it. The content
 * comes from the stage passed in; the component keeps no state and doesn't know which week is
 * being looked at.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { openPage } from '@/core/navigation/openPage';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import type { PregnancyStage } from '../stages';

/** What happens at a stage, and who says so. */
export function Development({ stage }: { stage: PregnancyStage }) {
  const styles = useThemedStyles(sheet);
  // `from` is the week the stage begins, so the label can name an earlier week than the one shown:
  // at week 14 the words come from the stage of week 12, and the label says 12. Only the source's
  // name has a fallback; a stage has to bring its own `source` for the link.
  const { title, body, from, source, sourceName = 'NHS' } = stage;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.small}>{`توضیح هفته ${toUiDigits(from)}`}</AppText>
      </View>
      <AppText style={styles.body}>{body}</AppText>
      <Press
        role="link"
        label={`منبع توضیح رشد: ${sourceName}`}
        onPress={() => openPage(source)}
        style={styles.source}
      >
        <AppText style={[styles.small, styles.underlined]}>{`منبع توضیح: ${sourceName}`}</AppText>
      </Press>
    </View>
  );
}

/**
 * The small bottom padding goes with the 44-high link, whose own height already adds space below
 * its text.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: {
      padding: spacing.lg,
      paddingBottom: spacing.xs,
      borderRadius: radius.sm,
      borderRightWidth: 2,
      borderRightColor: colors.home.peach,
      backgroundColor: colors.home.background,
    },
    head: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    title: { ...homeTypography.body, color: colors.home.ink },
    body: { ...homeTypography.body, marginTop: spacing.xs, color: colors.home.ink },
    small: { ...homeTypography.tiny, color: colors.home.muted },
    source: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center' },
    underlined: { textDecorationLine: 'underline' },
  });
