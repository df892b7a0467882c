import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { type LegalDocument, legalDocumentTitles } from '@/shell/legal/legalDocuments';

export function LegalNotice() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.notice}>
      <AppText style={styles.text}>
        با ادامه، شرایط استفاده را می‌پذیری. سیاست حریم خصوصی توضیح می‌دهد داده‌ها چطور پردازش می‌شوند.
      </AppText>
      <View style={styles.links}>
        <LegalLink document="terms" />
        <AppText style={styles.text}>و</AppText>
        <LegalLink document="privacy" />
      </View>
    </View>
  );
}

function LegalLink({ document }: { document: LegalDocument }) {
  const styles = useThemedStyles(sheet);
  const title = legalDocumentTitles[document];
  return (
    <Press
      role="link"
      label={`باز کردن ${title} کلوا`}
      onPress={() => router.push({ pathname: '/legal', params: { doc: document } })}
      style={styles.link}
    >
      <AppText weight="bold" style={[styles.text, styles.linkText]}>
        {title}
      </AppText>
    </Press>
  );
}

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
    link: { minHeight: 44, paddingHorizontal: spacing.sm, justifyContent: 'center' },
    linkText: { color: colors.home.ink, textDecorationLine: 'underline' },
  });
