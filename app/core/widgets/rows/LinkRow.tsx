/*
 * Makes the shared row body pressable and ends it with a forward arrow.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { RowBody, type RowTexts } from './RowBody';

/** A row that opens something. */
export function LinkRow({ onPress, ...texts }: RowTexts & { onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Press onPress={onPress} style={styles.row}>
      <RowBody {...texts} end={<Icon name="forward" size={20} color={colors.chevron} />} />
    </Press>
  );
}

/**
 * RowBody returns a fragment, so its icon tile and texts become direct children of this row and
 * get their direction and gap here.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
});
