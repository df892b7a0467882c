import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography } from '@/core/tokens';

export function HeroNote({ text }: { text: string }) {
  const styles = useThemedStyles(sheet);
  return <AppText style={styles.note}>{text}</AppText>;
}

const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({ note: { ...homeTypography.tiny, color: reportHero.muted } });
