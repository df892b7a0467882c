import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '../AppText';
import { Press } from '../Press';
import type { Palette } from '../palettes';
import { useTheme, useThemedStyles } from '../theme';
import { radius, readingTypography, spacing } from '../tokens';

type Props = {
  label: string;
  /** What the screen reader says where the label alone says too little. */
  spoken?: string;
  onPress: () => void;
  secondary?: boolean;
  disabled?: boolean;
  busy?: boolean;
};

export function JournalButton({
  label,
  spoken = label,
  onPress,
  secondary = false,
  disabled = false,
  busy = false,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={spoken}
      disabled={disabled}
      busy={busy}
      onPress={onPress}
      style={[styles.button, secondary && styles.secondary]}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
    >
      {busy ? (
        <ActivityIndicator color={colors.home.ink} />
      ) : (
        <AppText weight="semibold" style={[styles.label, secondary && styles.secondaryLabel]}>
          {label}
        </AppText>
      )}
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 52,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: colors.home.accent,
    },
    secondary: {
      borderWidth: 1,
      borderColor: colors.home.line,
      backgroundColor: colors.home.surface,
    },
    dimmed: { opacity: 0.5 },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.accentInk },
    secondaryLabel: { color: colors.home.ink },
  });
