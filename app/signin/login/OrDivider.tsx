/*
 * Draws the word "or" between two thin lines, to part the phone form from the Google button.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export function OrDivider() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <AppText style={styles.word}>یا</AppText>
      <View style={styles.line} />
    </View>
  );
}

/**
 * Both lines have flex 1 and share the width left beside the word equally, which keeps it in the
 * middle.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      marginVertical: spacing.md,
    },
    line: { flex: 1, height: 1, backgroundColor: colors.home.line },
    word: { fontSize: 14, lineHeight: 24, color: colors.home.muted },
  });
