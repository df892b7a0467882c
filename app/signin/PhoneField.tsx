/*
 * Draws a phone number field behind a fixed +98, with one line of text under it: the error while
 * the number is invalid, otherwise the hint. The text and the verdict on it belong to the caller;
 * the field itself only remembers whether it has focus, for the colour of its border.
 */
import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { font, radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { TextField } from '@/core/widgets/inputs/TextField';

type Props = {
  /**
   * Shown through toUiDigits, while `onType` gets the text just as the field reports it. What
   * comes back can therefore hold the digits of the interface, and the caller has to cope with
   * them.
   */
  typed: string;
  onType: (text: string) => void;
  /**
   * Replaces the hint with the error. Its border also wins over that of a focused field, because
   * its style comes later in the array.
   */
  invalid: boolean;
  placeholder: string;
  /** Stands under the field while nothing is wrong. */
  hint?: string;
  autoFocus?: boolean;
  /**
   * Called by the keyboard's send key whatever has been typed, even while `invalid` is set, so the
   * caller has to check the number itself.
   */
  onSubmit?: () => void;
};

/** Up to it, a small phone shows the whole number. */
const LARGEST_SCALE = 1.3;

/** An Iranian mobile number, typed without the country's code. */
export function PhoneField({
  typed,
  onType,
  invalid,
  placeholder,
  hint,
  autoFocus,
  onSubmit,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [focused, setFocused] = useState(false);
  return (
    <View>
      <View style={[styles.box, focused && styles.focused, invalid && styles.invalid]}>
        <AppText weight="bold" maxFontSizeMultiplier={LARGEST_SCALE} style={styles.prefix}>
          +98
        </AppText>
        <View style={styles.hairline} />
        <TextField
          bare
          label="شماره موبایل"
          value={toUiDigits(typed)}
          onChangeText={onType}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onSubmitEditing={onSubmit}
          autoFocus={autoFocus}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          textContentType="telephoneNumber"
          returnKeyType="send"
          placeholder={placeholder}
          maxFontSizeMultiplier={LARGEST_SCALE}
          placeholderTextColor={colors.home.disabledInk}
          style={styles.input}
        />
      </View>
      {invalid ? (
        <AppText role="alert" style={[styles.hint, styles.error]}>
          شماره موبایل معتبر نیست.
        </AppText>
      ) : (
        hint && <AppText style={styles.hint}>{hint}</AppText>
      )}
    </View>
  );
}

/**
 * The row is not reversed as the header's is: the prefix comes before the digits, and both are
 * written left to right, since a phone number reads that way within right-to-left text too.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      height: 58,
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: colors.home.line,
      backgroundColor: colors.home.surface,
    },
    focused: { borderColor: colors.home.ink },
    invalid: { borderColor: colors.danger },
    prefix: {
      paddingHorizontal: spacing.lg,
      fontSize: 17,
      writingDirection: 'ltr',
      color: colors.home.ink,
    },
    hairline: { width: 1, height: 26, backgroundColor: colors.home.line },
    input: {
      height: '100%',
      paddingHorizontal: spacing.lg,
      fontFamily: font.medium,
      fontSize: 18,
      letterSpacing: 1,
      textAlign: 'left',
      writingDirection: 'ltr',
    },
    hint: { ...readingTypography.caption, marginTop: spacing.sm, color: colors.home.muted },
    error: { color: colors.danger },
  });
