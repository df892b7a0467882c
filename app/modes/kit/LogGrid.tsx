/*
 * Lays tiles out in a wrapping grid and draws each as one press with an icon, a label and a line
 * of state. It keeps no state of its own: what is logged, what is disabled and what a press does
 * all come from the caller with each render. The colour that marks a logged tile is shared by the
 * whole grid.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Tile = {
  /**
   * Must be unique within the grid, as React tells the tiles apart by it.
   */
  key: string;
  icon: IconName;
  label: string;
  /** What is logged, in a line. */
  state: string;
  /**
   * Fills the tile with the accent colour and switches its texts to the ink that goes with it.
   */
  primary?: boolean;
  /**
   * Adds the check mark in the corner; left out, it counts as not done.
   */
  done?: boolean;
  disabled: boolean;
  onPress: () => void;
};

type Props = { items: Tile[]; doneColor: string };

/** What can be logged, two side by side, each with what already is. */
export function LogGrid({ items, doneColor }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.grid}>
      {items.map(({ key, ...tile }) => (
        <LogTile key={key} {...tile} doneColor={doneColor} />
      ))}
    </View>
  );
}

/**
 * React keeps the key to itself and does not hand it to the component, so it is taken out of the
 * props here and in the grid's map.
 */
type TileProps = Omit<Tile, 'key'> & { doneColor: string };

function LogTile({ icon, label, state, primary, done, disabled, onPress, doneColor }: TileProps) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const ink = primary ? home.accentInk : home.ink;
  // Primary is asked first: a tile that is both primary and done keeps the accent's ink for its
  // state and shows doneColor in its check mark alone. Otherwise a done tile writes its state in
  // doneColor and one that isn't in the muted colour.
  const stateInk = primary ? home.accentInk : done ? doneColor : home.muted;
  return (
    <Press
      label={`${label}، ${state}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, primary && styles.primary]}
      offStyle={styles.off}
    >
      <View style={[styles.bubble, primary && styles.primaryBubble]}>
        <Icon name={icon} size={21} color={ink} />
      </View>
      <View>
        <AppText weight="semibold" style={[styles.label, { color: ink }]}>
          {label}
        </AppText>
        <AppText numberOfLines={1} style={[styles.state, { color: stateInk }]}>
          {state}
        </AppText>
      </View>
      {done && (
        <View style={[styles.done, { backgroundColor: doneColor }]}>
          <Icon name="check" variant="filled" size={14} color={home.background} />
        </View>
      )}
    </Press>
  );
}

/**
 * Two bases of 45% fit in a line beside the small gap, three would need 135% and wrap. Growing
 * then fills the line, so with an odd number of tiles the last one takes the full width. The check
 * mark is placed absolutely at the left, across from the bubble, and so takes no room from the
 * texts.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    grid: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    tile: {
      flexBasis: '45%',
      flexGrow: 1,
      minHeight: 96,
      justifyContent: 'space-between',
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.accentSoft,
    },
    primary: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    off: { opacity: 0.4 },
    bubble: {
      width: 36,
      height: 36,
      alignSelf: 'flex-end',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.background,
    },
    primaryBubble: { backgroundColor: colors.home.accent },
    label: homeTypography.body,
    state: homeTypography.caption,
    done: {
      position: 'absolute',
      top: spacing.md,
      left: spacing.md,
      width: 22,
      height: 22,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
  });
