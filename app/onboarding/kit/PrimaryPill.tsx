/*
 * Holds the main button of a page in a strip at the bottom, with room for further ways under it.
 * The parent decides when it is disabled or busy; from these two the pill takes its filled or
 * outlined look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';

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
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  // StepFrame pads only the top, so the lower inset is added here, once. The hook needs a
  // SafeAreaProvider above it.
  const insets = useSafeAreaInsets();
  // Only a button that waits for something looks empty; one that is both disabled and busy stays
  // filled while the work goes on.
  const empty = disabled && !busy;
  return (
    <View style={[styles.strip, { paddingBottom: insets.bottom + spacing.md }]}>
      <BaseButton
        label={title}
        disabled={disabled}
        busy={busy}
        onPress={onPress}
        ink={empty ? home.disabledInk : home.background}
        style={[styles.pill, empty && styles.empty]}
        labelStyle={styles.title}
      />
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
      borderWidth: 1,
      borderColor: colors.home.ink,
      borderRadius: radius.pill,
      backgroundColor: colors.home.ink,
    },
    empty: { borderColor: colors.home.line, backgroundColor: 'transparent' },
    title: readingTypography.body,
  });
