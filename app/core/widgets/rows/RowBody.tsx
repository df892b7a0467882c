/*
 * Supplies the inside of a row for LinkRow and SwitchRow, which differ in what they pass as the
 * end element. It returns a fragment without a container, so the row around it must set direction,
 * alignment and gap. RowTexts is the part of the props that those rows pass through untouched.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';

export type RowTexts = {
  /**
   * Without an icon the tile is left out, and the badge with it, since the badge is drawn inside
   * the tile.
   */
  icon?: IconName;
  /** Something new waits behind the row. */
  badge?: boolean;
  title: string;
  subtitle?: string;
  /**
   * The line runs under the texts and the end element but not under the icon tile.
   */
  divided?: boolean;
};

/** From the right: the icon tile, the texts and what stands at the row's end. */
export function RowBody({
  icon,
  badge,
  title,
  subtitle,
  divided,
  end,
}: RowTexts & { end: ReactNode }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <>
      {icon && (
        <View style={styles.tile}>
          <Icon name={icon} size={23} color={colors.home.ink} />
          {badge && <View style={styles.badge} />}
        </View>
      )}
      <View style={[styles.body, divided && styles.divided]}>
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
        </View>
        {end}
      </View>
    </>
  );
}

/**
 * The badge is 14 wide with a border of 2, which leaves a dot of 10; the border has the surface
 * colour, so the dot looks cut out of the tile's corner.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    tile: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.home.lilacSoft,
    },
    badge: {
      position: 'absolute',
      top: -3,
      left: -3,
      width: 14,
      height: 14,
      borderWidth: 2,
      borderColor: colors.home.surface,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    body: {
      flex: 1,
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.lg,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.home.line },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    subtitle: { ...readingTypography.caption, color: colors.home.muted },
  });
