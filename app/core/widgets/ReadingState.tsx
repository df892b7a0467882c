import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { AppText } from './AppText';
import { Icon } from './icons';

type Props = {
  loading?: boolean;
  error?: unknown;
  title?: string;
  detail?: string;
  loadingTitle?: string;
  errorTitle?: string;
  errorDetail?: string;
  onRetry?: () => void;
};

/** What stands in for content that is loading, failed to load or is not there. */
export function ReadingState({
  loading = false,
  error,
  title = 'مطلبی پیدا نشد',
  detail = 'عبارت دیگری را جست‌وجو کن.',
  loadingTitle = 'در حال دریافت مطالب',
  errorTitle = 'دریافت مطالب انجام نشد',
  errorDetail = 'دوباره تلاش کن.',
  onRetry,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const shown = loading
    ? { title: loadingTitle }
    : error
      ? { title: errorTitle, detail: errorDetail }
      : { title, detail };
  return (
    <View aria-live="polite" style={styles.block}>
      {loading ? (
        <ActivityIndicator accessibilityLabel={loadingTitle} color={colors.home.accent} />
      ) : (
        <Icon name="empty" size={36} color={colors.home.muted} />
      )}
      <AppText weight="semibold" style={styles.title}>
        {shown.title}
      </AppText>
      {shown.detail ? <AppText style={styles.detail}>{shown.detail}</AppText> : null}
      {error && onRetry ? <ReadingButton label="تلاش دوباره" onPress={onRetry} /> : null}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: {
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.xxl,
    },
    title: { ...readingTypography.heading, textAlign: 'center', color: colors.home.ink },
    detail: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
  });
