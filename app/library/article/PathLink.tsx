/*
 * Shows the title of the lesson's path as a row that can be pressed. It goes back to the path's
 * page with `dismissTo` instead of pushing one more copy on top of the lesson.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import type { LearningPath } from '../paths/learningPaths';
import { pathAddress } from '../paths/openPath';

/** From a lesson back to its path. */
export function PathLink({ path }: { path: LearningPath }) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label="دیدن همه درس‌های مسیر"
      onPress={() => router.dismissTo(pathAddress(path))}
      style={styles.link}
    >
      <Icon name="education" size={18} />
      <AppText weight="medium" style={styles.title}>
        {path.title}
      </AppText>
      <Icon name="forward" size={15} />
    </Press>
  );
}

/**
 * `flexShrink` lets a long title wrap between the two icons instead of pushing the last one out of
 * the row. The minimum height keeps the row easy to hit, though its icons are only 18 and 15 high.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    link: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      marginTop: spacing.sm,
    },
    title: { ...readingTypography.body, flexShrink: 1, color: colors.home.ink },
  });
