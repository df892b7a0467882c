import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Bookmark } from '@/core/account/appState';
import { useAppStore } from '@/core/appStore';
import { ReadingIconButton } from '@/core/buttons/ReadingIconButton';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

/** A saved post of the community. */
export function PostRow({ post }: { post: Bookmark }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title } = post;
  return (
    <View style={styles.row}>
      <Press
        label={title}
        onPress={() => router.push({ pathname: '/(app)/post', params: { title } })}
        style={styles.post}
      >
        <View style={styles.tile}>
          <Icon name="community" color={colors.home.lilacInk} />
        </View>
        <View style={styles.texts}>
          <AppText weight="medium" style={styles.title}>
            {title}
          </AppText>
          <AppText style={styles.caption}>گفت‌وگو</AppText>
        </View>
      </Press>
      <ReadingIconButton
        icon="bookmark"
        label={`حذف از ذخیره‌ها: ${title}`}
        selected
        onPress={() => useAppStore.getState().toggleBookmark(post)}
      />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    post: {
      flex: 1,
      minHeight: 84,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    tile: {
      width: 68,
      height: 72,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.home.lilacSoft,
    },
    texts: { flex: 1 },
    title: { ...readingTypography.card, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
