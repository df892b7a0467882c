/*
 * Shows the sentence on accepting the terms, with links to the terms and the privacy policy
 * beneath it. It holds no state, and opening a document is left to the links.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { LegalLink } from '@/legal/LegalLink';

/**
 * In each link the ink colour comes after the shared text style and so replaces its muted colour,
 * while size and line height stay the same as in the sentence.
 */
export function LegalNotice() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.notice}>
      <AppText style={styles.text}>
        با ادامه، شرایط استفاده را می‌پذیری. سیاست حریم خصوصی توضیح می‌دهد داده‌ها چطور پردازش می‌شوند.
      </AppText>
      <View style={styles.links}>
        <LegalLink document="terms" weight="bold" style={[styles.text, styles.link]} />
        <AppText style={styles.text}>و</AppText>
        <LegalLink document="privacy" weight="bold" style={[styles.text, styles.link]} />
      </View>
    </View>
  );
}

/**
 * The links may wrap on a narrow screen or with large type.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    notice: { marginTop: spacing.lg, alignItems: 'center' },
    text: { fontSize: 12, lineHeight: 22, textAlign: 'center', color: colors.home.muted },
    links: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
    },
    link: { color: colors.home.ink },
  });
