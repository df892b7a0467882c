/*
 * Draws a grid of tiles, one for each help section that has at least one article in the list
 * passed in. Titles and summaries come from the domain tables, icons from the table here. Pressing
 * a tile opens the section screen with the section's key as its parameter, and that screen looks
 * the key up in the same domain table.
 */
import type { HelpArticle } from 'domain/api/help';
import { type HelpSection, helpSections, helpSummaries } from 'domain/help';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';

/**
 * Typed by section, so a section added to the domain does not compile until it has an icon here.
 */
const icons: Record<HelpSection, IconName> = {
  start: 'idea',
  tracking: 'calendar',
  predictions: 'prediction',
  assistant: 'assistant',
  learning: 'education',
  partner: 'partner',
  account: 'account',
  privacy: 'shield',
  troubleshooting: 'support',
};

/** Every section that holds something. */
export function SectionTiles({ articles }: { articles: HelpArticle[] }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Object.keys gives plain strings, hence the cast. The tiles keep the order of the domain table,
  // whatever the order of the articles.
  const sections = (Object.keys(helpSections) as HelpSection[]).filter((section) =>
    articles.some(({ sectionId }) => sectionId === section),
  );
  // The label joins title and summary for screen readers, which also get the summary whole where
  // the tile cuts it at two lines.
  return (
    <>
      <GroupLabel title="همهٔ موضوع‌ها" />
      <View style={styles.grid}>
        {sections.map((section) => (
          <Press
            key={section}
            label={`${helpSections[section]}. ${helpSummaries[section]}`}
            onPress={() => router.push({ pathname: '/(app)/help-section', params: { section } })}
            style={styles.tile}
          >
            <Icon name={icons[section]} size={24} color={colors.home.lilacInk} />
            <AppText weight="semibold" style={styles.title}>
              {helpSections[section]}
            </AppText>
            <AppText numberOfLines={2} style={styles.summary}>
              {helpSummaries[section]}
            </AppText>
          </Press>
        ))}
      </View>
    </>
  );
}

/**
 * Two tiles of 45% fill 90% of a row and leave the rest for the gap; a third would need 135% and
 * wraps. Growing then takes up the spare width, so with 5 sections the last tile fills its row.
 * The reversed row starts at the right.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    grid: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      gap: spacing.md,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
    },
    tile: {
      flexBasis: '45%',
      flexGrow: 1,
      alignItems: 'flex-end',
      gap: spacing.xs,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    title: { ...readingTypography.body, color: home.ink },
    summary: { ...readingTypography.caption, color: home.muted },
  });
