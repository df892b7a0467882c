/*
 * Draws a card that takes her back into a learning path she is following, with the lesson she has
 * reached and a progress bar. The place and the bar both come from `pathProgress`, worked out from
 * the path and her history on each render, so the card holds no state. A press hands the whole
 * path to `openLearningPath`.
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
import { type LearningPath, pathProgress } from './learningPaths';
import { openLearningPath } from './openPath';

type Props = { path: LearningPath; history: HistoryItem[] };

/**
 * Needs a path with at least one lesson, as the first lesson supplies the cover.
 */
export function ContinueLearning({ path, history }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title, lessons } = path;
  const { next, share } = pathProgress(path, history);
  // The lesson's position counted from 1: if the next lesson is the third of 5, `findIndex` gives
  // 2 and the caption says 3 of 5. Without a next lesson it gives -1 and the place becomes 0, so
  // the card is meant for paths that still have one.
  const place = lessons.findIndex(({ id }) => id === next?.id) + 1;
  return (
    <Press
      label={`ادامه یادگیری: ${title}`}
      onPress={() => openLearningPath(path)}
      style={styles.card}
    >
      <ReadingCover item={lessons[0]} size="card" style={styles.cover} />
      <View style={styles.texts}>
        <AppText style={styles.caption}>{`ادامهٔ مسیر · درس ${place} از ${lessons.length}`}</AppText>
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
        <Progress value={share} label="پیشرفت مسیر" color={colors.home.accent} />
      </View>
      <Icon name="forward" size={18} color={colors.home.muted} />
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    cover: { width: 58, height: 64, borderRadius: radius.sm },
    texts: { flex: 1, gap: spacing.xs },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    title: { ...readingTypography.body, color: colors.home.ink },
  });
