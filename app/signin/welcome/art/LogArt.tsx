/*
 * Draws a stack of three cards, the front one with placeholder lines and a row of four tinted
 * icons, and a badge beside it. The whole stack sits in one Floaty, so cards and badge drift as a
 * single piece.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { type FilledIcon, Icon } from '@/core/widgets/icons';
import { Floaty } from './ornaments';
import { Badge, STAGE, TextLines } from './pieces';

/**
 * The satisfies clause checks each tint against the palette's log colours and each icon against
 * the filled set, while as const keeps the literal types that log[tint] needs. The tint is the
 * React key as well, so a tint may appear once only.
 */
const entries = [
  { tint: 'discharge', icon: 'period' },
  { tint: 'mood', icon: 'mood' },
  { tint: 'care', icon: 'sleep' },
  { tint: 'activity', icon: 'activity' },
] as const satisfies { tint: keyof Palette['log']; icon: FilledIcon }[];

export function LogArt() {
  const { log } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <Floaty distance={9} duration={3900}>
      <View style={styles.stage}>
        <View style={[styles.card, styles.back]} />
        <View style={[styles.card, styles.middle]} />
        <View style={[styles.card, styles.front]}>
          <TextLines />
          <View style={styles.entries}>
            {entries.map(({ tint, icon }) => (
              <View key={tint} style={[styles.entry, { backgroundColor: log[tint].chip }]}>
                <Icon name={icon} variant="filled" size={18} color={log[tint].icon} />
              </View>
            ))}
          </View>
        </View>
        <Badge text="ثبت شد" style={styles.badge} />
      </View>
    </Floaty>
  );
}

/**
 * The cards are absolute and of one size, so they share the centre of the stage, and their order
 * in the JSX decides which lies on top. Only the rotation and shift let the two behind show at the
 * edges. Four entries of 34 take 136 of the card's 182 before gaps and padding, which leaves
 * little room for a fifth.
 */
const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    stage: { width: STAGE, height: STAGE, alignItems: 'center', justifyContent: 'center' },
    card: {
      position: 'absolute',
      width: 182,
      height: 122,
      borderRadius: radius.lg,
      borderWidth: 1,
      borderColor: intro.glassBorder,
    },
    back: {
      opacity: 0.55,
      backgroundColor: intro.panelFaint,
      transform: [{ rotate: '-9deg' }, { translateY: -8 }],
    },
    middle: {
      opacity: 0.8,
      backgroundColor: intro.panelSoft,
      transform: [{ rotate: '6deg' }, { translateY: 4 }],
    },
    front: {
      justifyContent: 'space-between',
      padding: spacing.lg,
      backgroundColor: intro.panel,
    },
    entries: { flexDirection: 'row-reverse', gap: spacing.xs },
    entry: {
      width: 34,
      height: 34,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 17,
    },
    badge: { top: 20, right: 6 },
  });
