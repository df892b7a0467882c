import type { ReadingEntry } from 'domain/api/content';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { openReading } from './ReadingRow';

/** An article's title as a question; unfolded, its summary as the answer. */
export function ShortAnswer({ entry }: { entry: ReadingEntry }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      <Pressable
        role="button"
        aria-label={entry.title}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={({ pressed }) => [styles.question, pressed && styles.pressed]}
      >
        <AppText weight="medium" style={styles.title}>
          {entry.title}
        </AppText>
        <Icon name={open ? 'openUp' : 'dropDown'} size={18} color={colors.home.muted} />
      </Pressable>
      {open && (
        <>
          <AppText style={styles.caption}>خلاصه مقاله</AppText>
          <AppText style={styles.summary}>{entry.summary}</AppText>
          <Press
            label={`خواندن متن و منابع: ${entry.title}`}
            onPress={() => openReading(entry)}
            style={styles.more}
          >
            <AppText weight="semibold" style={styles.moreLabel}>
              متن کامل و منابع
            </AppText>
            <Icon name="forward" size={15} />
          </Press>
        </>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.home.line },
    question: {
      minHeight: 60,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    pressed: { opacity: 0.7 },
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    summary: { ...readingTypography.body, color: colors.home.ink },
    more: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
    },
    moreLabel: { ...readingTypography.caption, color: colors.home.ink },
  });
