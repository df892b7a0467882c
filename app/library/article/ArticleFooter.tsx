/*
 * Closes an article with a tinted note and one button that leads on to another screen.
 * `articleFooter` chooses the words and the target from the entry, so this component only draws
 * them.
 */
import type { ReadingEntry } from 'domain/api/content';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { articleFooter } from './footerNote';

export function ArticleFooter({ entry }: { entry: ReadingEntry }) {
  const styles = useThemedStyles(sheet);
  // `action` carries the button's label together with its route, which keeps the two matched.
  const { title, body, action } = articleFooter(entry);
  return (
    <View style={styles.note}>
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.body}>{body}</AppText>
      <JournalButton secondary label={action.label} onPress={() => router.push(action.screen)} />
    </View>
  );
}

/**
 * The body's bottom margin adds to the box's gap, so the button stands further from the text than
 * the text from its title.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    note: {
      gap: spacing.sm,
      marginTop: spacing.lg,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: colors.home.lilacSoft,
    },
    title: { ...readingTypography.heading, color: colors.home.ink },
    body: { ...readingTypography.body, marginBottom: spacing.sm, color: colors.home.ink },
  });
