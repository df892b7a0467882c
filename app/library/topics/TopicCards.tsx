/*
 * Lays topics out as cards in two columns, each with an icon, its title and its number of
 * articles. The icon follows the topic's id, while the tint follows its place in the list. A press
 * opens the topic's screen through `openTopic`.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type TwotoneIcon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import type { Topic } from '../insights/educationOrder';
import { TwoColumns } from '../TwoColumns';

/**
 * Keyed by category id; an id that isn't listed here gets the `education` icon.
 */
const icons: Record<string, TwotoneIcon> = {
  C01: 'calendar',
  C02: 'period',
  C03: 'fertile',
  C04: 'relationship',
  C05: 'discharge',
  C06: 'goalTtc',
  C07: 'goalPregnancy',
  C08: 'mood',
  C09: 'goalPerimenopause',
  C10: 'sleep',
  C11: 'visit',
  C12: 'shield',
};

/**
 * Names of styles in `sheet`, taken in turn: the fifth card has index 4, and 4 % 4 = 0 makes it
 * `accent` again.
 */
const tints = ['accent', 'lilac', 'sage', 'plain'] as const;

/**
 * The screen is told the title, not the id, so it has to find the topic by that.
 */
export const openTopic = (title: string) =>
  router.push({ pathname: '/(app)/topic', params: { title } });

export function TopicCards({ topics }: { topics: Topic[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <TwoColumns>
      {topics.map(({ id, title, entries }, index) => (
        <Press
          key={id}
          label={`موضوع ${title}، ${entries.length} مقاله`}
          onPress={() => openTopic(title)}
          style={[styles.card, styles[tints[index % tints.length] ?? 'plain']]}
        >
          <Icon name={icons[id] ?? 'education'} variant="twotone" size={26} />
          <View>
            <AppText weight="bold" style={styles.title}>
              {title}
            </AppText>
            <AppText style={styles.count}>{`${entries.length} مقاله`}</AppText>
          </View>
        </Press>
      ))}
    </TwoColumns>
  );
}

/**
 * Every card has a border of the same width, transparent until `plain` colours it, so tinted and
 * plain cards measure alike. For this the tint has to come after `card` in the style array.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      flex: 1,
      minHeight: 120,
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      gap: spacing.sm,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: 'transparent',
      borderRadius: radius.lg,
    },
    accent: { backgroundColor: colors.home.accentSoft },
    lilac: { backgroundColor: colors.home.lilacSoft },
    sage: { backgroundColor: colors.home.sageSoft },
    plain: { borderColor: colors.home.line, backgroundColor: colors.home.surface },
    title: { ...readingTypography.body, color: colors.home.ink },
    count: { ...readingTypography.caption, color: colors.home.muted },
  });
