/*
 * Lays out the learning paths as cards in two columns, each opening its path when pressed. A card
 * works out its own progress from the shared history and shows a bar only once the path was
 * started. The reading time is added to the number of lessons when there is one to show.
 */
import type { HistoryItem } from 'domain/api/reading';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { Progress } from '@/core/widgets/Progress';
import { ReadingCover } from '../ReadingCover';
import { TwoColumns } from '../TwoColumns';
import { type LearningPath, pathProgress, pathReadingMinutes } from './learningPaths';
import { openLearningPath } from './openPath';

type Props = { paths: LearningPath[]; history: HistoryItem[] };

/**
 * The tint follows the position in the list, not the path: indexes 0, 1, 2 give lilac, sage,
 * lilac. A path can thus change colour when the order of the list changes.
 */
export const PathCards = ({ paths, history }: Props) => (
  <TwoColumns>
    {paths.map((path, index) => (
      <PathCard key={path.id} path={path} history={history} tint={index % 2 ? 'sage' : 'lilac'} />
    ))}
  </TwoColumns>
);

/**
 * The names of the tints double as keys of the style sheet, since the card looks up
 * `styles[tint]`. A new tint needs a style of the same name.
 */
type CardProps = { path: LearningPath; history: HistoryItem[]; tint: 'lilac' | 'sage' };

/**
 * Each path needs at least one lesson, because the first one supplies the cover.
 */
function PathCard({ path, history, tint }: CardProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title, description, lessons } = path;
  const { started, share } = pathProgress(path, history);
  // When this is 0 or missing, the card names only the number of lessons: 4 lessons and 20 minutes
  // give both figures, 4 lessons and 0 minutes just the 4.
  const minutes = pathReadingMinutes(path);
  // Built once because the spoken label and the visible line both use it.
  const count = `${lessons.length} درس`;
  return (
    <Press
      label={`${title}، ${count}`}
      onPress={() => openLearningPath(path)}
      style={[styles.card, styles[tint]]}
    >
      <ReadingCover item={lessons[0]} style={styles.cover} />
      <View style={styles.body}>
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.description}>{description}</AppText>
        <View style={styles.meta}>
          <Icon name="education" size={14} color={colors.home.muted} />
          <AppText style={styles.metaText}>
            {minutes ? `${count} · ${minutes} دقیقه` : count}
          </AppText>
        </View>
        {started && <Progress value={share} label={`پیشرفت ${title}`} color={colors.home.accent} />}
      </View>
    </Press>
  );
}

/**
 * `overflow: 'hidden'` clips the cover to the rounded corners of the card. The description grows
 * to take up spare height, so in a card stretched beyond its content the line with lessons and
 * minutes stays near the bottom.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { flex: 1, overflow: 'hidden', borderRadius: radius.lg },
    lilac: { backgroundColor: colors.home.lilacSoft },
    sage: { backgroundColor: colors.home.sageSoft },
    cover: { aspectRatio: 1.4 },
    body: { flex: 1, gap: spacing.xs, padding: spacing.md },
    title: { ...readingTypography.body, color: colors.home.ink },
    description: { ...readingTypography.caption, flexGrow: 1, color: colors.home.muted },
    meta: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    metaText: { ...readingTypography.meta, flexShrink: 1, color: colors.home.muted },
  });
