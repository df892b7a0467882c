/*
 * Draws a still bar with a check mark and the confirmation text, both in the background colour on
 * a dark sage fill. It takes no props and has no press handler. Assistive technology meets one
 * disabled button whose label matches the visible text.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Path, Svg } from '@/platform/drawing';

/** Stands where the button was, and does nothing more. */
export function ConfirmedBar() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View accessible role="button" aria-disabled aria-label="تأیید شد" style={styles.bar}>
      <Svg width={18} height={18} viewBox="0 0 24 24">
        <Path
          d="M5 12.5 L9.5 17 L19 7.5"
          fill="none"
          stroke={colors.home.background}
          strokeWidth={2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
      <AppText weight="semibold" style={styles.label}>
        تأیید شد
      </AppText>
    </View>
  );
}

/**
 * A minimum height, not a fixed one, lets the bar grow with larger letters. The check comes first
 * in the row, so row-reverse puts it on the right in a left-to-right layout.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    bar: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      borderRadius: radius.md,
      backgroundColor: colors.home.sageInk,
    },
    label: { fontSize: 17, color: colors.home.background },
  });
