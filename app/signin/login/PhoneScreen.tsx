import { toUiDigits } from 'domain/digits';
import { StyleSheet, TextInput, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Button } from '@/core/Button';
import { Header } from '@/core/Header';
import type { Palette } from '@/core/palettes';
import { Screen } from '@/core/Screen';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, spacing } from '@/core/tokens';
import { useKeyboardInset } from '@/platform/keyboard';
import { useCodeRequest } from '../useCodeRequest';

export function PhoneScreen() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const keyboard = useKeyboardInset();
  const request = useCodeRequest();
  return (
    <Screen scroll={false}>
      <Header title="ورود با موبایل" back />
      <View style={[styles.body, { paddingBottom: keyboard }]}>
        <AppText weight="bold" role="heading" style={styles.title}>
          شماره موبایلت را وارد کن
        </AppText>
        <AppText style={styles.line}>کد تأیید را به شمارهٔ موبایلت می‌فرستیم.</AppText>
        <View style={styles.box}>
          <AppText weight="bold" style={styles.prefix}>
            +98
          </AppText>
          <TextInput
            aria-label="شماره موبایل"
            value={toUiDigits(request.typed)}
            onChangeText={request.type}
            autoFocus
            keyboardType="phone-pad"
            placeholder="912 123 4567"
            placeholderTextColor={colors.home.disabledInk}
            style={styles.input}
          />
        </View>
        {request.invalid && (
          <AppText role="alert" style={styles.error}>
            شماره موبایل معتبر نیست.
          </AppText>
        )}
        <View style={styles.space} />
        <Button
          title={request.sendLabel}
          loading={request.busy}
          disabled={!request.ready}
          onPress={request.send}
        />
      </View>
    </Screen>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    body: { flex: 1 },
    title: { marginTop: spacing.xl, fontSize: 22, lineHeight: 36, color: colors.home.ink },
    line: { fontSize: 15, lineHeight: 28, color: colors.home.muted },
    box: {
      height: 62,
      marginTop: spacing.xl,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: colors.brand,
      backgroundColor: colors.home.surface,
    },
    prefix: { fontSize: 17, writingDirection: 'ltr', color: colors.home.ink },
    input: {
      flex: 1,
      height: '100%',
      marginLeft: spacing.md,
      fontFamily: font.medium,
      fontSize: 18,
      textAlign: 'left',
      writingDirection: 'ltr',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    error: { marginTop: spacing.sm, fontSize: 13, lineHeight: 24, color: colors.danger },
    space: { flex: 1 },
  });
