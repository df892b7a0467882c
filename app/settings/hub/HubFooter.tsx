import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import type { LegalDocument } from '@/shell/legal/legalDocuments';

export function HubFooter() {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <View style={styles.links}>
        <LegalLink title="قوانین و مقررات" doc="terms" />
        <AppText style={styles.text}>·</AppText>
        <LegalLink title="حریم شخصی" doc="privacy" />
      </View>
      <AppText style={styles.text}>{'کلوا · سلامت زنان\nتاریخ شمسی، منطقهٔ زمانی تهران'}</AppText>
    </>
  );
}

function LegalLink({ title, doc }: { title: string; doc: LegalDocument }) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      role="link"
      label={`باز کردن ${title} کلوا`}
      onPress={() => router.push({ pathname: '/legal', params: { doc } })}
      style={styles.link}
    >
      <AppText style={[styles.text, styles.underlined]}>{title}</AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    links: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'center' },
    link: { minHeight: 44, paddingHorizontal: spacing.md, justifyContent: 'center' },
    text: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
    underlined: { textDecorationLine: 'underline' },
  });
