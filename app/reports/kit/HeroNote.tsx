/*
 * Renders one small, muted line of text in the hero's colours.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export function HeroNote({ text }: { text: string }) {
  const styles = useThemedStyles(sheet);
  return <AppText style={styles.note}>{text}</AppText>;
}

/**
 * Built from the palette, so the note's colour follows the theme in use.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({ note: { ...homeTypography.tiny, color: reportHero.muted } });
