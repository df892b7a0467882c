/*
 * Lays out a pressable settings row with its texts and a forward arrow, and dims it while pressed.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/core/icons';
import { useTheme } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { RowBody, type RowTexts } from './RowBody';

/** A row that opens something. */
export function LinkRow({ onPress, ...texts }: RowTexts & { onPress: () => void }) {
  const { colors } = useTheme();
  // Read here for the spoken label, while RowBody still gets all the texts: 'A' with subtitle 'B'
  // is spoken as 'A. B', without one as 'A'.
  const { title, subtitle } = texts;
  return (
    <Pressable
      role="button"
      aria-label={subtitle ? `${title}. ${subtitle}` : title}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <RowBody {...texts} end={<Icon name="forward" size={20} color={colors.chevron} />} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
  pressed: { opacity: 0.6 },
});
