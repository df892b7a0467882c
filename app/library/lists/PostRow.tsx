/*
 * Draws one saved post as a row of two neighbouring press targets: the wide one opens the post,
 * the bookmark button takes it out of the saved ones. They are siblings and not nested, so
 * removing a post does not open it as well. The row keeps no state of its own; it relies on its
 * parent to stop rendering it once the store no longer holds the bookmark.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Bookmark } from '@/core/account/appState';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

/** A saved post of the community. */
export function PostRow({ post }: { post: Bookmark }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The title is all that the post route receives, so it identifies the post there; the id is not
  // passed on. It also serves as the spoken label of the row and is part of the label of the
  // remove button.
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

/**
 * `row-reverse` puts the tile on the right and the bookmark button on the left, for right-to-left
 * reading. `flex: 1` on the post and its texts lets long titles wrap without pushing the button
 * out.
 */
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
