/*
 * Puts its children in the middle of a tinted panel, over two rounded shapes that are drawn first
 * and so lie behind them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';

/**
 * The padding lies inside the background, so topPad moves the children down while the tint still
 * reaches the upper edge.
 */
type Props = { tint: string; topPad?: number; children: ReactNode };

/** A tinted panel with two soft shapes behind what it shows. */
export function StepArt({ tint, topPad = 0, children }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={[styles.panel, { paddingTop: topPad, backgroundColor: tint }]}>
      <View style={[styles.shape, styles.large]} />
      <View style={[styles.shape, styles.small]} />
      {children}
    </View>
  );
}

/**
 * The shapes stand 60 and 40 outside the sides and are cut off there by the panel; being absolute,
 * they don't shift the children.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    panel: {
      minHeight: 360,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    },
    shape: { position: 'absolute' },
    large: {
      top: 40,
      right: -60,
      width: 260,
      height: 230,
      borderRadius: 130,
      backgroundColor: colors.blobLight,
    },
    small: {
      bottom: 30,
      left: -40,
      width: 180,
      height: 160,
      borderRadius: 90,
      backgroundColor: colors.blobSoft,
    },
  });
