/*
 * Chooses between three views of a cycle resource: a full loading or failure state when there is
 * no data, a single line with a retry when data is there but the last read failed, and nothing
 * when data is there without an error.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { ReadingState } from '@/core/widgets/ReadingState';
import type { useCycle } from './data/useCycle';

type Cycle = ReturnType<typeof useCycle>;
type Props = {
  /**
   * Data and refreshing may be left out: the period editor passes just the other three, and so
   * gets the full state.
   */
  cycle: Pick<Cycle, 'loading' | 'error' | 'retry'> & Partial<Pick<Cycle, 'data' | 'refreshing'>>;
};

const loadingTitle = 'در حال دریافت چرخه';
const errorTitle = 'دریافت چرخه انجام نشد';

/**
 * Stands in for what the cycle would tell while it is on its way or can't be had. Below a cycle that
 * is still shown it takes one line, and none once all is well.
 */
export function CycleState({ cycle }: Props) {
  const { data, loading, error, retry } = cycle;
  // Data is checked before the error, so a failed refresh never hides a cycle that can still be
  // shown.
  if (data) return error ? <FailureLine cycle={cycle} /> : null;
  return (
    <ReadingState
      loading={loading}
      error={error}
      onRetry={retry}
      loadingTitle={loadingTitle}
      errorTitle={errorTitle}
      errorDetail="اتصال را بررسی کن و دوباره تلاش کن."
    />
  );
}

function FailureLine({ cycle: { refreshing, retry } }: Props) {
  // The line is mounted only while an error is set, so refreshing here means a new try after a
  // failure. The retry link goes away meanwhile, which keeps her from starting a second one.
  const styles = useThemedStyles(sheet);
  return (
    <View aria-live="polite" style={styles.line}>
      <AppText style={styles.text}>{refreshing ? loadingTitle : errorTitle}</AppText>
      {!refreshing && <UnderlinedLink label="تلاش دوباره" weight="semibold" onPress={retry} />}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    line: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      columnGap: spacing.md,
    },
    text: { ...readingTypography.caption, color: colors.home.muted },
  });
