/*
 * Draws a text-sized link, muted or in the danger colour, with an optional arrow after it.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  label: string;
  onPress: () => void;
  danger?: boolean;
  /** Off for a link that does something here instead of opening a page. */
  chevron?: boolean;
  disabled?: boolean;
};

export function TextLink({ label, onPress, danger, chevron = true, disabled }: Props) {
  // Renamed because the `danger` prop already uses that name in this scope.
  const { home, danger: red } = useTheme().colors;
  // One colour serves label and arrow, so the two can't differ. Without the arrow, the label's
  // medium weight is what sets it apart from ordinary text.
  const color = danger ? red : home.muted;
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.link}
      pressedStyle={styles.pressed}
      offStyle={styles.off}
    >
      <AppText weight={chevron ? 'regular' : 'medium'} style={[styles.label, { color }]}>
        {label}
      </AppText>
      {chevron && <Icon name="forward" size={14} color={color} />}
    </Press>
  );
}

/**
 * The minimum height of 44 keeps a small caption easy to hit. `flexShrink` lets a long label wrap
 * instead of pushing the arrow out of the row.
 */
const styles = StyleSheet.create({
  link: {
    minHeight: 44,
    alignSelf: 'flex-end',
    flexDirection: 'row-reverse',
    alignItems: 'center',
    gap: spacing.xs,
  },
  pressed: { opacity: 0.6 },
  off: { opacity: 0.45 },
  label: { ...readingTypography.caption, flexShrink: 1 },
});
