import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { LegalLink } from '@/legal/LegalLink';

export function HubFooter() {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <View style={styles.links}>
        <LegalLink document="terms" title="قوانین و مقررات" style={styles.text} />
        <AppText style={styles.text}>·</AppText>
        <LegalLink document="privacy" title="حریم شخصی" style={styles.text} />
      </View>
      <AppText style={styles.text}>{'کلوا · سلامت زنان\nتاریخ شمسی، منطقهٔ زمانی تهران'}</AppText>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    links: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'center' },
    text: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
