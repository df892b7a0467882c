import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { FoldLine } from '@/core/FoldLine';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = { titles: string[]; onGoTo: (title: string) => void };

/** The article's headings, to jump to. */
export function ArticleContents({ titles, onGoTo }: Props) {
  const styles = useThemedStyles(sheet);
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.box}>
      <FoldLine
        icon="contents"
        title="در این مطلب"
        spoken="فهرست این مطلب"
        open={open}
        onToggle={() => setOpen(!open)}
      />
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
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
