import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Card } from '@/core/Card';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography } from '@/core/tokens';

/** What a mode cannot do for her. */
export function ModeNotice({ text, color }: { text: string; color: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <Card style={styles.box}>
      <Icon name="info" size={22} color={color} />
      <AppText style={styles.text}>{text}</AppText>
    </Card>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: { flexDirection: 'row-reverse', alignItems: 'flex-start' },
    text: { ...homeTypography.caption, flex: 1, lineHeight: 24, color: colors.home.muted },
  });
