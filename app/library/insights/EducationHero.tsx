import type { ReadingEntry } from 'domain/api/content';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { openReading } from '@/core/navigation/openReading';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import type { LearningPath } from '../paths/learningPaths';
import { openLearningPath } from '../paths/openPath';
import { ReadingCover } from '../ReadingCover';

type Props = {
  path: LearningPath | undefined;
  /** Gives the picture, and without a path everything. */
  entry: ReadingEntry | undefined;
  kicker: string;
};

/** What she is invited to begin with. */
export function EducationHero({ path, entry = path?.lessons[0], kicker }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  if (!entry) return null;
  const { title } = path ?? entry;
  return (
    <Press
      label={`${path ? 'مسیر' : 'خواندن'}: ${title}`}
      onPress={() => (path ? openLearningPath(path) : openReading(entry))}
      style={styles.card}
    >
      <ReadingCover item={entry} style={styles.cover} />
      <View style={styles.body}>
        <View style={styles.row}>
          <View style={styles.dot} />
          <AppText style={styles.caption}>{kicker}</AppText>
        </View>
        <AppText role="heading" weight="bold" style={styles.title}>
          {title}
        </AppText>
        <View style={[styles.row, styles.footer]}>
          <AppText style={styles.caption}>
            {path ? `${path.lessons.length} درس برای شناخت بیشتر` : 'خواندن مقاله'}
          </AppText>
          <View style={styles.go}>
            <Icon name="next" size={20} color={colors.home.accentInk} />
          </View>
        </View>
      </View>
    </Press>
  );
}

/** As high as the card that is on its way, so that nothing below it moves. */
export function EducationHeroPlace() {
  const styles = useThemedStyles(sheet);
  return (
    <View aria-hidden style={[styles.card, styles.place]}>
      <View style={styles.cover} />
      <View style={styles.body}>
        <AppText style={styles.caption}> </AppText>
        <AppText style={styles.title}> </AppText>
        <View style={styles.goPlace} />
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { overflow: 'hidden', borderRadius: radius.xl, backgroundColor: colors.reading.cover },
    place: { backgroundColor: colors.home.surface },
    cover: { aspectRatio: 1.9 },
    body: { padding: spacing.lg },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    footer: { justifyContent: 'space-between' },
    dot: { width: 7, height: 7, borderRadius: radius.pill, backgroundColor: colors.home.accent },
    caption: {
      ...readingTypography.caption,
      flexShrink: 1,
      color: colors.reading.mutedOnCover,
    },
    title: { ...readingTypography.hero, color: colors.reading.onCover },
    goPlace: { height: 44 },
    go: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
  });
