/*
 * Draws the head of a logging screen: a close button in a bar of its own and, below it, the title
 * and subtitle between two arrows that turn the day. It holds no date and decides nothing about
 * days; the parent passes the texts and leaves out a callback where there is no day to turn to.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  title: string;
  subtitle: string;
  onClose: () => void;
  /** Without it the arrow is out of use. */
  onPrev?: () => void;
  /**
   * Left out, it also mutes the arrow's colour.
   */
  onNext?: () => void;
};

export function LoggerHeader({ title, subtitle, onClose, onPrev, onNext }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View>
      <View style={styles.bar}>
        <Press label="بستن" hitSlop={12} onPress={onClose} style={styles.button}>
          <Icon name="back" />
        </Press>
      </View>
      <View style={styles.day}>
        <DayArrow label="روز قبل" icon="earlier" color={colors.home.ink} onPress={onPrev} />
        <View style={styles.titles}>
          <AppText role="heading" weight="bold" style={styles.title}>
            {title}
          </AppText>
          <AppText style={styles.subtitle}>{subtitle}</AppText>
        </View>
        <DayArrow
          label="روز بعد"
          icon="forward"
          color={onNext ? colors.home.ink : colors.home.muted}
          onPress={onNext}
        />
      </View>
    </View>
  );
}

type ArrowProps = { label: string; icon: IconName; color: string; onPress?: () => void };

/**
 * The arrow is drawn even when it is disabled, so its 48 of width stay taken and the title does
 * not shift when a callback comes or goes.
 */
function DayArrow({ label, icon, color, onPress }: ArrowProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} disabled={!onPress} onPress={() => onPress?.()} style={styles.button}>
      <Icon name={icon} size={22} color={color} />
    </Press>
  );
}

/**
 * In the reversed rows the close button and the arrow to the day before stand at the right, the
 * arrow to the day after at the left. The titles take the width between two arrows of equal size,
 * which keeps them in the middle.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    bar: { height: 48, flexDirection: 'row-reverse', alignItems: 'center' },
    button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
    day: { minHeight: 72, flexDirection: 'row-reverse', alignItems: 'center' },
    titles: { flex: 1 },
    title: { ...readingTypography.heading, textAlign: 'center', color: colors.home.ink },
    subtitle: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
  });
