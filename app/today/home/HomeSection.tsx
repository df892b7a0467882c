import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = { title: string; action?: string; onPress?: () => void };

export function HomeSection({ title, action, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <AppText weight="bold" role="heading" style={styles.title}>
        {title}
      </AppText>
      {action && onPress && (
        <Press label={`${action}، ${title}`} onPress={onPress} style={styles.link}>
          <AppText style={styles.caption}>{action}</AppText>
          <Icon name="forward" size={14} color={colors.home.ink} />
        </Press>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    title: { ...homeTypography.heading, flex: 1, color: colors.home.ink },
    link: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
    },
    caption: { ...homeTypography.caption, color: colors.home.ink },
  });
