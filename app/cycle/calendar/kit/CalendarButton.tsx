import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { calendarTypography, radius, spacing } from '@/core/tokens';

type Props = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  busy?: boolean;
  /** The quiet kind, without a filling. */
  text?: boolean;
};

export function CalendarButton({ label, onPress, disabled, busy, text }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={label}
      disabled={disabled}
      busy={busy}
      onPress={onPress}
      style={[styles.button, !text && styles.filled]}
      offStyle={styles.off}
    >
      {busy ? (
        <ActivityIndicator color={text ? colors.brandDark : colors.onBrand} />
      ) : (
        <AppText weight="medium" style={[styles.label, text && styles.textLabel]}>
          {label}
        </AppText>
      )}
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
    },
    filled: { backgroundColor: colors.brand },
    off: { opacity: 0.45 },
    label: { ...calendarTypography.body, textAlign: 'center', color: colors.onBrand },
    textLabel: { color: colors.brandDark },
  });
