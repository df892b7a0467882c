/*
 * Lays out a bar with a back button, a title and optional actions, from right to left. Pressing
 * the button runs `onClose`, which is `leaveScreen` unless the screen brings its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '../AppText';
import { JournalIcon } from './JournalIcon';

type Props = {
  title: string;
  /**
   * Worth giving along with an `onClose` that does something other than go back, since the screen
   * reader would otherwise still say the default.
   */
  closeLabel?: string;
  onClose?: () => void;
  actions?: ReactNode;
};

export function JournalHeader({
  title,
  closeLabel = 'بازگشت',
  onClose = leaveScreen,
  actions,
}: Props) {
  // An empty `title` loses its heading role, so no blank heading is announced. Its text element
  // stays and, with `flex: 1`, still holds the actions at the far end.
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.header}>
      <JournalIcon icon="back" label={closeLabel} onPress={onClose} />
      <AppText role={title ? 'heading' : undefined} weight="semibold" style={styles.title}>
        {title}
      </AppText>
      {actions}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    header: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
