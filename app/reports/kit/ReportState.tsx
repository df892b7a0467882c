/*
 * Fills the place of a report with one of two states, chosen by `loading` alone: a spinner with a
 * title, or a failure title with a `ReportEmpty` whose button calls `onRetry`. There is no state
 * for success, so the parent has to stop showing it once the records are there.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ReportEmpty } from './ReportEmpty';

type Props = { loading: boolean; onRetry: () => void };

/** In place of a report while its records load, or after they could not be loaded. */
export function ReportState({ loading, onRetry }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The outer view stays in both states and only its contents change, so the live region can
  // announce the failure without cutting off other speech.
  return (
    <View aria-live="polite" style={styles.state}>
      {loading && <ActivityIndicator color={colors.home.accent} />}
      <AppText weight="semibold" style={styles.title}>
        {loading ? 'در حال آماده کردن گزارش' : 'دریافت ثبت‌ها انجام نشد'}
      </AppText>
      {!loading && (
        <ReportEmpty
          centred
          detail="اتصال را بررسی کن و دوباره تلاش کن."
          action={{ label: 'تلاش دوباره', onPress: onRetry }}
        />
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    state: { alignItems: 'center', gap: spacing.md, marginVertical: spacing.xxxl },
    title: { ...homeTypography.heading, textAlign: 'center', color: home.ink },
  });
