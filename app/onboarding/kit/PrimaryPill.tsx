import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  busy?: boolean;
  /** Quieter ways, under it. */
  children?: ReactNode;
};

/** The one way on, in a strip at the bottom of the screen. */
export function PrimaryPill({ title, onPress, disabled = false, busy = false, children }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  const empty = disabled && !busy;
  return (
    <View style={[styles.strip, { paddingBottom: insets.bottom + spacing.md }]}>
      <Press
        label={title}
        disabled={disabled}
        busy={busy}
        onPress={onPress}
        style={[styles.pill, empty && styles.empty]}
      >
        {busy ? (
          <ActivityIndicator color={colors.home.background} />
        ) : (
          <AppText weight="semibold" style={[styles.title, empty && styles.emptyTitle]}>
            {title}
          </AppText>
        )}
      </Press>
      {children}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    strip: {
      paddingTop: spacing.lg,
      paddingHorizontal: spacing.xl,
      backgroundColor: colors.home.background,
    },
    pill: {
      minHeight: 56,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.ink,
      borderRadius: radius.pill,
      backgroundColor: colors.home.ink,
    },
    empty: { borderColor: colors.home.line, backgroundColor: 'transparent' },
    title: { ...readingTypography.body, textAlign: 'center', color: colors.home.background },
    emptyTitle: { color: colors.home.disabledInk },
  });
