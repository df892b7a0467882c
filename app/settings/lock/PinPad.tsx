/*
 * Draws the keypad for a PIN without keeping the PIN: the text so far comes in as `value`, and
 * each press hands the whole next text to onChange. The caller decides what to keep, and may pass
 * an empty value to make the next digit begin anew.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { appendDigit } from './pin';

type Props = { value: string; onChange: (pin: string) => void; disabled?: boolean };

export function PinPad({ value, onChange, disabled = false }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Used both as the callback of map, whose index it ignores, and by itself for 0. Appending is
  // left to appendDigit.
  const digit = (key: string) => (
    <Key
      key={key}
      label={key}
      disabled={disabled}
      onPress={() => onChange(appendDigit(value, key))}
    >
      <AppText weight="semibold" style={styles.digit}>
        {key}
      </AppText>
    </Key>
  );
  // The blank is as large as a key and fills the left place of the last row, which puts 0 under 8.
  // Erasing turns '12' into '1' and leaves an empty text empty.
  return (
    <View style={[styles.pad, disabled && styles.off]}>
      {['1', '2', '3', '4', '5', '6', '7', '8', '9'].map(digit)}
      <View style={styles.blank} />
      {digit('0')}
      <Key
        label="پاک کردن رقم آخر"
        disabled={disabled}
        bare
        onPress={() => onChange(value.slice(0, -1))}
      >
        <Icon name="eraseDigit" size={26} color={colors.home.ink} />
      </Key>
    </View>
  );
}

type KeyProps = {
  label: string;
  disabled: boolean;
  /**
   * Leaves out the border and the fill, which sets the erase key apart from the digits.
   */
  bare?: boolean;
  onPress: () => void;
  children: ReactNode;
};

function Key({ label, disabled, bare, onPress, children }: KeyProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.key, !bare && styles.raised]}
      pressedStyle={styles.pressed}
    >
      {children}
    </Press>
  );
}

/**
 * Rows of three come from the wrapping alone: three keys of 76 take 228 of the 320, while a fourth
 * would need 304 plus three gaps. Check this sum before changing a width or a gap.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    // Digits stand as on a telephone, whatever the direction of reading.
    pad: {
      width: '100%',
      maxWidth: 320,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      rowGap: spacing.md,
      columnGap: spacing.xl,
    },
    off: { opacity: 0.4 },
    key: {
      width: 76,
      height: 68,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.lg,
    },
    blank: { width: 76, height: 68 },
    raised: {
      borderWidth: 1,
      borderColor: colors.home.line,
      backgroundColor: colors.home.surface,
    },
    pressed: { backgroundColor: colors.home.lilacSoft },
    digit: { fontSize: 24, lineHeight: 34, textAlign: 'center', color: colors.home.ink },
  });
