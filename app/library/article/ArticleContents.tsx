import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = { titles: string[]; onGoTo: (title: string) => void };

/** The article's headings, to jump to. */
export function ArticleContents({ titles, onGoTo }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.box}>
      <Pressable
        role="button"
        aria-label="فهرست این مطلب"
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icon name="contents" size={20} color={colors.home.muted} />
        <AppText weight="semibold" style={styles.heading}>
          در این مطلب
        </AppText>
        <Icon name={open ? 'openUp' : 'dropDown'} size={16} color={colors.home.muted} />
      </Pressable>
      {open &&
        titles.map((title, index) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: two headings may read the same.
            key={index}
            role="button"
            aria-label={`رفتن به ${title}`}
            onPress={() => onGoTo(title)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <AppText style={styles.title}>{title}</AppText>
          </Pressable>
        ))}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
    },
    row: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    pressed: { opacity: 0.7 },
    heading: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
