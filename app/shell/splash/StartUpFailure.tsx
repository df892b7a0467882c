import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing, typography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

export function StartUpFailure({ colors, onRetry }: { colors: Palette; onRetry: () => void }) {
  const styles = useThemedStyles(sheet, colors);
  return (
    <View style={styles.block}>
      <AppText style={styles.text}>برنامه آماده نشد. دوباره تلاش کن.</AppText>
      <Press label="تلاش دوباره" onPress={onRetry} style={styles.retry}>
        <AppText weight="medium" style={styles.text}>
          تلاش دوباره
        </AppText>
      </Press>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { alignItems: 'center', gap: spacing.lg },
    text: { ...typography.body, textAlign: 'center', color: colors.home.ink },
    retry: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.xxl,
      borderWidth: 1,
      borderColor: colors.home.ink,
      borderRadius: radius.pill,
    },
  });
