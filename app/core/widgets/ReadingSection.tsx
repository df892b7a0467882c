import { StyleSheet, View } from 'react-native';
import type { Palette } from '../design/palettes';
import { useThemedStyles } from '../design/theme';
import { readingTypography, spacing } from '../design/tokens';
import { AppText } from './AppText';
import { Icon } from './icons';
import { Press } from './Press';

type Props = { title: string; action?: { label?: string; onPress: () => void } };

/** A heading, with a way to more of what stands under it. */
export function ReadingSection({ title, action }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      {action && (
        <Press
          label={action.label ?? `دیدن همه ${title}`}
          onPress={action.onPress}
          style={styles.action}
        >
          <AppText style={styles.label}>{action.label ?? 'همه'}</AppText>
          <Icon name="forward" size={15} />
        </Press>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      marginTop: spacing.lg,
    },
    title: { ...readingTypography.heading, flex: 1, color: colors.home.ink },
    action: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
    },
    label: { ...readingTypography.caption, color: colors.home.ink },
  });
