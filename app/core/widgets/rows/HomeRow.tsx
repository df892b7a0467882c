/*
 * Draws a pressable row with an icon, a title over an optional detail, and something at the end.
 * The tone picks the look: plain rows are parted by lines, tinted ones are rounded blocks with
 * side padding of their own. The row runs in reverse, so the icon stands at the right and the
 * trailing element at the left.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  title: string;
  /** What the screen reader says in place of the row's own texts. */
  spoken?: string;
  detail?: string;
  icon: IconName;
  /** The tinted ones are invitations. */
  tone?: 'plain' | 'sage' | 'lilac';
  /**
   * Replaces the forward arrow, which stands there when this is left out.
   */
  trailing?: ReactElement;
  /** Ends a stack of rows. */
  last?: boolean;
  onPress: () => void;
};

export function HomeRow({
  title,
  spoken,
  detail,
  icon,
  tone = 'plain',
  trailing,
  last,
  onPress,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The line belongs to plain rows that are not last: of three plain rows with the third marked
  // last, two get one, and a sage row gets none either way.
  return (
    <Press
      label={spoken}
      onPress={onPress}
      style={[styles.row, styles[tone], tone === 'plain' && !last && styles.ruled]}
    >
      <Icon name={icon} size={24} color={colors.home.ink} />
      <View style={styles.texts}>
        <AppText weight="semibold" style={styles.title}>
          {title}
        </AppText>
        {detail ? <AppText style={styles.detail}>{detail}</AppText> : null}
      </View>
      {trailing ?? <Icon name="forward" size={17} color={colors.home.muted} />}
    </Press>
  );
}

const sheet = (colors: Palette) => {
  // What sage and lilac share; they differ in their background alone.
  const tinted = { paddingHorizontal: spacing.lg, borderRadius: radius.md };
  return StyleSheet.create({
    row: {
      minHeight: 70,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    plain: {},
    sage: { ...tinted, backgroundColor: colors.home.sageSoft },
    lilac: { ...tinted, backgroundColor: colors.home.lilacSoft },
    ruled: { borderBottomWidth: 1, borderBottomColor: colors.home.line },
    texts: { flex: 1 },
    title: { ...homeTypography.body, color: colors.home.ink },
    detail: { ...homeTypography.caption, color: colors.home.muted },
  });
};
