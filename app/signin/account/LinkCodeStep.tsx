/*
 * Draws the second step: entering the code, confirming it, asking for another or going back to the
 * number. It keeps no state of its own; the text and all actions come from `linking`, and the code
 * is turned into the digits of the interface only for display.
 */
import { toUiDigits } from 'domain/digits';
import { readableIranPhone } from 'domain/phone';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import type { PhoneLinking } from './usePhoneLinking';

export function LinkCodeStep({ linking }: { linking: PhoneLinking }) {
  const styles = useThemedStyles(sheet);
  // `length` feeds both the hint and the confirm button. If it is 6, a code of 5 characters leaves
  // the button disabled.
  const { busy, length, code, phone, countdown } = linking;
  // While `wait` is above 0, the button for sending again shows the countdown's label and is
  // disabled; at 0 it offers to send. Correcting the number is held back only by `busy`, so a
  // mistyped number need not wait for the countdown.
  return (
    <>
      <AppText weight="bold" role="heading" style={styles.heading}>
        کد تأیید را وارد کن
      </AppText>
      <AppText style={styles.hint}>
        {`کد ${toUiDigits(length)} رقمی به ${readableIranPhone(phone)} پیامک شد.`}
      </AppText>
      <TextField
        label="کد تأیید"
        value={toUiDigits(code)}
        onChangeText={linking.enter}
        autoFocus
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        style={styles.input}
      />
      <View style={styles.actions}>
        <JournalButton
          label="تأیید و افزودن"
          busy={busy}
          disabled={code.length !== length}
          onPress={linking.confirm}
        />
        <JournalButton
          label={countdown.wait > 0 ? countdown.label : 'ارسال دوباره کد'}
          secondary
          disabled={busy || countdown.wait > 0}
          onPress={linking.request}
        />
        <JournalButton
          label="اصلاح شماره"
          secondary
          disabled={busy}
          onPress={linking.correctNumber}
        />
      </View>
    </>
  );
}

/**
 * Written left to right so that the digits stand in the order they were typed, within a
 * right-to-left page.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    heading: { ...readingTypography.heading, color: colors.home.ink },
    hint: { ...readingTypography.caption, color: colors.home.muted },
    input: {
      minHeight: 60,
      marginVertical: spacing.md,
      fontFamily: font.bold,
      fontSize: 26,
      letterSpacing: 14,
      textAlign: 'center',
      writingDirection: 'ltr',
    },
    actions: { gap: spacing.sm },
  });
