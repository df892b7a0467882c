/*
 * Offers sign-in by phone number on a screen of its own, with a header that leads back. The hook
 * for code requests holds the number, the countdown and the sending; this component only passes
 * its values to the field and the button. Someone already signed in is led on as soon as the
 * screen gains focus.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Button } from '@/core/widgets/buttons/Button';
import { useKeyboardInset } from '@/platform/keyboard';
import { useWayIn } from '../enterApp';
import { Header } from '../Header';
import { PhoneField } from '../PhoneField';
import { Screen } from '../Screen';
import { useCodeRequest } from '../useCodeRequest';

export function PhoneScreen() {
  const styles = useThemedStyles(sheet);
  // Used as bottom padding, so the button rises above the keyboard although the screen itself does
  // not scroll.
  const keyboard = useKeyboardInset();
  // This request belongs to this screen alone: a number typed on the login page is not carried
  // over.
  const request = useCodeRequest();
  useWayIn();
  return (
    <Screen scroll={false}>
      <Header title="ورود با موبایل" back />
      <View style={[styles.body, { paddingBottom: keyboard }]}>
        <AppText weight="bold" role="heading" style={styles.title}>
          شماره موبایلت را وارد کن
        </AppText>
        <AppText style={styles.line}>کد تأیید را به شمارهٔ موبایلت می‌فرستیم.</AppText>
        <View style={styles.field}>
          <PhoneField
            autoFocus
            typed={request.typed}
            onType={request.type}
            invalid={request.invalid}
            placeholder="912 123 4567"
          />
        </View>
        <View style={styles.space} />
        <Button
          label={request.sendLabel}
          busy={request.busy}
          disabled={!request.ready}
          onPress={request.send}
        />
      </View>
    </Screen>
  );
}

/**
 * The empty space takes all the height left over and so pushes the button to the bottom.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    body: { flex: 1 },
    title: { marginTop: spacing.xl, fontSize: 22, lineHeight: 36, color: colors.home.ink },
    line: { fontSize: 15, lineHeight: 28, color: colors.home.muted },
    field: { marginTop: spacing.xl },
    space: { flex: 1 },
  });
