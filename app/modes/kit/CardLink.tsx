import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';

type Props = {
  label: string;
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
