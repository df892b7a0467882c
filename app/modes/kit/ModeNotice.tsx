/*
 * Shows a text beside an info icon in a card. The caller picks the icon's colour; the text stays
 * muted.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';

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

/**
 * The text takes the width the icon leaves and wraps there; flex-start keeps the icon at the first
 * line of a long text. The line height comes after the spread so that it holds.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: { flexDirection: 'row-reverse', alignItems: 'flex-start' },
    text: { ...homeTypography.caption, flex: 1, lineHeight: 24, color: colors.home.muted },
  });
