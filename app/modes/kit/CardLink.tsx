/*
 * Draws one pressable row: a label, an optional second line under it and a forward icon. The whole
 * row is a single Press, so the caller's onPress fires wherever it is touched. Colours come from
 * the theme, through the themed sheet for the texts and the rule and directly for the icon.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  label: string;
  /**
   * An empty string counts as no detail, so no blank second line is drawn.
   */
  detail?: string;
  onPress: () => void;
  /** Ends a stack of links. */
  last?: boolean;
};

/** A way from inside a card to another screen. */
export function CardLink({ label, detail, onPress, last = false }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} onPress={onPress} style={[styles.row, !last && styles.ruled]}>
      <View style={styles.texts}>
        <AppText weight="medium" style={styles.label}>
          {label}
        </AppText>
        {detail ? <AppText style={styles.detail}>{detail}</AppText> : null}
      </View>
      <Icon name="forward" size={18} color={colors.home.muted} />
    </Press>
  );
}

/**
 * The height is a minimum, so a row with a detail can grow past 54. The rule belongs to the row
 * above it, which is why the last row goes without.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 54,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    ruled: { borderBottomWidth: 1, borderBottomColor: colors.home.line },
    texts: { flex: 1 },
    label: { ...homeTypography.body, color: colors.home.ink },
    detail: { ...homeTypography.caption, color: colors.home.muted },
  });
