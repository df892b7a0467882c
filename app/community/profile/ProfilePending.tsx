/*
 * Shows a spinner or, after a failed load, the error with a retry button, both driven by the
 * profile store.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import { useCommunityProfile } from '../communityProfileStore';

/** Stands in for her profile while it is on its way or did not arrive. */
export function ProfilePending() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { status, error, load } = useCommunityProfile();
  // Idle counts as waiting too: the first render comes before the parent's effect has started the
  // load.
  if (status !== 'error')
    return (
      <View style={styles.block}>
        <ActivityIndicator accessibilityLabel="در حال دریافت پروفایل" color={colors.brand} />
      </View>
    );
  // Retrying sets the status to loading and clears the error, which brings the spinner back. A
  // second press during that load does nothing, because load returns early.
  return (
    <View aria-live="polite" style={styles.block}>
      <AppText style={styles.text}>{error}</AppText>
      <Press label="تلاش دوباره" onPress={load} style={styles.retry}>
        <AppText weight="semibold" style={styles.retryLabel}>
          تلاش دوباره
        </AppText>
      </Press>
    </View>
  );
}

/**
 * Both states share the block's minimum height of 240, which limits jumps in the layout when one
 * replaces the other.
 */
const sheet = ({ home, brand }: Palette) =>
  StyleSheet.create({
    block: { minHeight: 240, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
    text: { ...readingTypography.body, textAlign: 'center', color: home.ink },
    retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.lg },
    retryLabel: { ...readingTypography.body, color: brand },
  });
