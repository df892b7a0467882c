/*
 * Shows the phone form of the login page: heading, number field and the button that sends the
 * code. It keeps no state of its own, as typed text, validity, label and sending come from the
 * request its parent owns. Typing goes up through that request and returns as a new value for the
 * field.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { PhoneField } from '../PhoneField';
import type { useCodeRequest } from '../useCodeRequest';

/**
 * The request comes from the parent because the Google button there needs its busy state and
 * running flag as well.
 */
type Props = { request: ReturnType<typeof useCodeRequest>; blocked: boolean };

export function PhoneSection({ request, blocked }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { typed, invalid, busy, sendLabel } = request;
  // The keyboard's submit key calls send directly, past the disabled button, so it relies on the
  // check of number and wait inside send.
  return (
    <>
      <AppText weight="bold" role="heading" style={styles.title}>
        ورود با شماره موبایل
      </AppText>
      <AppText style={styles.label}>شماره موبایل</AppText>
      <View style={styles.field}>
        <PhoneField
          typed={typed}
          onType={request.type}
          invalid={invalid}
          placeholder="912 345 6789"
          hint="کد تأیید به همین شماره پیامک می‌شود."
          onSubmit={request.send}
        />
      </View>
      <BaseButton
        label={sendLabel}
        busy={busy}
        disabled={!request.ready || blocked}
        onPress={request.send}
        ink={colors.home.accentInk}
        style={styles.send}
        offStyle={styles.disabled}
        labelStyle={styles.sendLabel}
      />
    </>
  );
}

/**
 * Only the off state fades the button; the accent background stays the same.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { fontSize: 21, lineHeight: 34, color: colors.home.ink },
    label: { marginTop: spacing.lg, fontSize: 14, lineHeight: 24, color: colors.home.muted },
    field: { marginTop: spacing.xs },
    send: {
      height: 56,
      marginTop: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    sendLabel: { fontSize: 17 },
    disabled: { opacity: 0.45 },
  });
