/*
 * Gives `BaseButton` the calendar's type, a pill shape and one of two colourings, chosen by
 * `text`. Everything else the caller passes goes through as it is.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { calendarTypography, radius, spacing } from '@/core/design/tokens';
import { BaseButton, type ButtonProps } from './BaseButton';

type Props = ButtonProps & {
  /** The quiet kind, without a filling. */
  text?: boolean;
};

/** In the calendar and its period editor. */
export function CalendarButton({ text = false, ...button }: Props) {
  const { brand, brandDark, onBrand } = useTheme().colors;
  return (
    <BaseButton
      {...button}
      ink={text ? brandDark : onBrand}
      style={[styles.button, !text && { backgroundColor: brand }]}
      offStyle={styles.off}
      labelStyle={styles.label}
    />
  );
}

/**
 * Both kinds share this height and padding, so switching `text` changes the colours and leaves the
 * button's size alone.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44, paddingHorizontal: spacing.xl, borderRadius: radius.pill },
  off: { opacity: 0.45 },
  label: calendarTypography.body,
});
