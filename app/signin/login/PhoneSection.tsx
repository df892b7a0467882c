import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, spacing } from '@/core/tokens';
import type { useCodeRequest } from '../useCodeRequest';

type Props = { request: ReturnType<typeof useCodeRequest>; blocked: boolean };

export function PhoneSection({ request, blocked }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [focused, setFocused] = useState(false);
  const { typed, invalid, busy, sendLabel } = request;
  const disabled = !request.ready || busy || blocked;
  return (
    <>
      <AppText weight="bold" role="heading" style={styles.title}>
        ورود با شماره موبایل
      </AppText>
      <AppText style={styles.label}>شماره موبایل</AppText>
      <View style={[styles.box, focused && styles.focused, invalid && styles.invalid]}>
        <AppText weight="bold" style={styles.prefix}>
          +98
        </AppText>
        <View style={styles.hairline} />
        <TextInput
          aria-label="شماره موبایل"
          value={toUiDigits(typed)}
          onChangeText={request.type}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onSubmitEditing={request.send}
          keyboardType="phone-pad"
          autoComplete="tel"
          textContentType="telephoneNumber"
          returnKeyType="send"
          placeholder="912 345 6789"
          placeholderTextColor={colors.home.disabledInk}
          style={styles.input}
        />
      </View>
      {invalid ? (
        <AppText role="alert" style={[styles.hint, styles.error]}>
          شماره موبایل معتبر نیست.
        </AppText>
      ) : (
        <AppText style={styles.hint}>کد تأیید به همین شماره پیامک می‌شود.</AppText>
      )}
      <Pressable
        role="button"
        aria-label={sendLabel}
        aria-disabled={disabled}
        aria-busy={busy}
        disabled={disabled}
        onPress={request.send}
        style={({ pressed }) => [
          styles.send,
          disabled && styles.disabled,
          pressed && styles.pressed,
        ]}
      >
        {busy ? (
          <ActivityIndicator color={colors.home.accentInk} />
        ) : (
          <AppText weight="semibold" style={styles.sendLabel}>
            {sendLabel}
          </AppText>
        )}
      </Pressable>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { fontSize: 21, lineHeight: 34, color: colors.home.ink },
    label: { marginTop: spacing.lg, fontSize: 14, lineHeight: 24, color: colors.home.muted },
    box: {
      height: 58,
      marginTop: spacing.xs,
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
      flex: 1,
      height: '100%',
      paddingHorizontal: spacing.lg,
      fontFamily: font.medium,
      fontSize: 18,
      letterSpacing: 1,
      textAlign: 'left',
      writingDirection: 'ltr',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    hint: { marginTop: spacing.sm, fontSize: 13, lineHeight: 24, color: colors.home.muted },
    error: { color: colors.danger },
    send: {
      height: 56,
      marginTop: spacing.lg,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    sendLabel: { fontSize: 17, textAlign: 'center', color: colors.home.accentInk },
    disabled: { opacity: 0.45 },
    pressed: { opacity: 0.72 },
  });
