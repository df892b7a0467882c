/*
 * Draws a card with the title of an optional release and two buttons, or nothing at all. Whether
 * it shows is decided by the update store, from its snapshot and its preferences. One button leads
 * to the update page, the other puts the release off in the store, and that change draws the
 * banner again, now empty.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandIcon } from '@/core/widgets/brand/BrandIcon';
import { Press } from '@/core/widgets/Press';
import { optionalUpdateVisible, useAppUpdate } from './appUpdateStore';

/** Offers a newer release on Today until she takes it or puts it off. */
export function AppUpdateBanner() {
  const styles = useThemedStyles(sheet);
  const update = useAppUpdate();
  // The clock is read while drawing and no timer is set here. A release whose three days are over
  // therefore comes back with the next drawing, not at the very minute.
  if (!optionalUpdateVisible(update)) return null;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <BrandIcon size={44} />
        <View style={styles.texts}>
          <AppText weight="semibold" style={styles.title}>
            {update.snapshot?.release?.title}
          </AppText>
          <AppText style={styles.caption}>هر وقت آماده‌ای، به‌روزرسانی کن.</AppText>
        </View>
      </View>
      <View style={styles.row}>
        <Press onPress={() => router.push('/app-update')} style={[styles.action, styles.update]}>
          <AppText weight="semibold" style={styles.updateLabel}>
            به‌روزرسانی
          </AppText>
        </Press>
        <Press label="بعداً" onPress={update.dismiss} style={styles.action}>
          <AppText style={styles.laterLabel}>بعداً</AppText>
        </Press>
      </View>
    </View>
  );
}

/**
 * `row` serves the texts and the buttons alike. Where the layout runs from left to right, its
 * reversed direction puts the first child, the icon or the update button, at the right.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: colors.home.lilacSoft,
    },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1 },
    title: { ...homeTypography.body, color: colors.home.ink },
    caption: { ...homeTypography.caption, color: colors.home.muted },
    action: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
    },
    update: { backgroundColor: colors.home.accent },
    updateLabel: { ...homeTypography.body, color: colors.home.accentInk },
    laterLabel: { ...homeTypography.body, color: colors.home.ink },
  });
