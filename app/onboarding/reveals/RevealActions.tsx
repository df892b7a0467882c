import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type ActionsProps = { title: string; busy: boolean; onNext: () => void; children?: ReactNode };

/** The bar at the foot of a reveal: one clear action, and quieter ones under it. */
export function Actions({ title, busy, onNext, children }: ActionsProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.md) }]}>
      <Press label={title} busy={busy} onPress={onNext} style={styles.main} offStyle={styles.busy}>
        {busy ? (
          <ActivityIndicator color={colors.home.background} />
        ) : (
          <AppText weight="bold" style={styles.mainTitle}>
            {title}
          </AppText>
        )}
      </Press>
      {children}
    </View>
  );
}

type LinkProps = { title: string; disabled?: boolean; onPress: () => void };

export function Link({ title, disabled, onPress }: LinkProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Press disabled={disabled} onPress={onPress} style={styles.link}>
      <AppText style={styles.linkTitle}>{title}</AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    bar: {
      paddingHorizontal: spacing.xl,
      paddingTop: spacing.md,
      backgroundColor: colors.home.background,
    },
    main: {
      minHeight: 56,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.ink,
    },
    busy: { opacity: 0.55 },
    mainTitle: {
      ...readingTypography.body,
      textAlign: 'center',
      color: colors.home.background,
    },
    link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
    linkTitle: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
