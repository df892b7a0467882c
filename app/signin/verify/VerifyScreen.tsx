/*
 * Puts the code entry together: heading, cells with an unseen text field over them, the line about
 * the code's standing, and a button that gives way to a confirmed bar. useVerification holds the
 * code, status and timing, and the parts below receive its result. Typed text goes to its enter,
 * which sends a full code by itself. The screen adds the measuring of free height, the scrolling
 * and the refs for focus.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { Button } from '@/core/widgets/buttons/Button';
import { Icon } from '@/core/widgets/icons';
import { useKeyboardInset } from '@/platform/keyboard';
import { useReducedMotion } from '@/platform/reducedMotion';
import { Header } from '../Header';
import { Screen } from '../Screen';
import { awaitingCode } from '../useCodeRequest';
import { CodeHeading } from './CodeHeading';
import { CodeStanding } from './CodeStanding';
import { ConfirmedBar } from './ConfirmedBar';
import { OtpCodeField } from './OtpCodeField';
import { useVerification } from './useVerification';

/** With less height than this, only what she needs for the code has room. */
const ROOMY = 480;

export function VerifyScreen() {
  // Read once, on the first render. A successful check empties awaitingCode.phone while this
  // screen is still up, and the heading would lose the number if it were read anew.
  const [phone] = useState(awaitingCode.phone);
  const reduced = useReducedMotion();
  const keyboard = useKeyboardInset();
  // A window of 800 with a keyboard of 336 leaves 464 and counts as tight; with a keyboard of 300
  // it leaves 500 and does not.
  const isTight = useWindowDimensions().height - keyboard < ROOMY;
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Needed so that a successful resend can put the focus back into the field.
  const input = useRef<TextInput>(null);
  const page = useRef<ScrollView>(null);
  const verification = useVerification(phone, reduced);
  const { code, length, status, expired } = verification;
  const succeeded = status === 'success';
  // Success and error exclude each other; idle and verifying share the accent colour.
  const iconColor = succeeded
    ? colors.home.sageInk
    : status === 'error'
      ? colors.danger
      : colors.home.accent;
  // With the keyboard up a small phone has no room for all: what matters now stands at the end.
  const showEnd = () => page.current?.scrollToEnd();

  // The bottom padding lifts the button above the keyboard, and scrolling to the end is repeated
  // whenever the room or the content changes size. Handled taps persist, so a press on a control
  // in the scroll view works while the keyboard is open. As a full code is sent on its last digit,
  // the button serves one that was held back, such as a code completed during a resend that then
  // failed.
  return (
    <Screen scroll={false}>
      <Header title="تأیید شماره" back />
      <View style={[styles.body, { paddingBottom: keyboard }]}>
        <ScrollView
          ref={page}
          onLayout={showEnd}
          onContentSizeChange={showEnd}
          style={styles.body}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {!isTight && (
            <View style={[styles.badge, succeeded && styles.badgeDone]}>
              <Icon name="codeBadge" variant="twotone" size={26} color={iconColor} />
            </View>
          )}
          <CodeHeading
            phone={phone}
            reduced={reduced}
            tight={isTight}
            verification={verification}
          />
          <View style={isTight ? styles.tightField : styles.field}>
            <OtpCodeField code={code} length={length} status={status} reduced={reduced}>
              <TextInput
                ref={input}
                aria-label="کد تأیید"
                value={code}
                onChangeText={verification.enter}
                autoFocus
                editable={phone !== undefined && !succeeded}
                keyboardType="number-pad"
                autoComplete="one-time-code"
                textContentType="oneTimeCode"
                caretHidden
                style={styles.input}
              />
            </OtpCodeField>
          </View>
          <CodeStanding
            phone={phone}
            reduced={reduced}
            verification={verification}
            onResend={() => verification.resend(() => input.current?.focus())}
          />
        </ScrollView>
        {succeeded ? (
          <ConfirmedBar />
        ) : (
          <Button
            label="تأیید و ادامه"
            busy={status === 'verifying'}
            disabled={code.length < length || !phone || expired || status === 'error'}
            onPress={verification.submit}
          />
        )}
      </View>
    </Screen>
  );
}

/**
 * The input fills the whole row of cells, so a tap on any of them reaches it. Its own text is
 * transparent and tiny because the cells already show the digits.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    body: { flex: 1 },
    badge: {
      width: 56,
      height: 56,
      marginTop: spacing.lg,
      alignSelf: 'flex-end',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 18,
      backgroundColor: colors.home.accentSoft,
    },
    badgeDone: { backgroundColor: colors.home.sageSoft },
    field: { marginTop: spacing.xxl },
    tightField: { marginTop: spacing.lg },
    input: {
      ...StyleSheet.absoluteFill,
      padding: 0,
      fontSize: 1,
      color: 'transparent',
      backgroundColor: 'transparent',
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
