/*
 * Builds the login page, on which she signs in by phone number or with Google. The code request is
 * created here and handed to the phone section, because both ways share its running flag and each
 * blocks the other's button. Google sign-in ends in the app store; leaving the page is not done by
 * the handler but by the hook that watches the store's phase.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppStore } from '@/core/account/appStore';
import { isApiAuthConfigured } from '@/core/backend/session';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { showDialog } from '@/platform/dialogs';
import { useKeyboardInset } from '@/platform/keyboard';
import { authErrorMessage } from '../authErrorMessage';
import { useWayIn } from '../enterApp';
import { LightStatusBar } from '../LightStatusBar';
import { useCodeRequest } from '../useCodeRequest';
import { GoogleButton } from './GoogleButton';
import { LegalNotice } from './LegalNotice';
import { LoginHero } from './LoginHero';
import { OrDivider } from './OrDivider';
import { PhoneSection } from './PhoneSection';

export function LoginScreen() {
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardInset();
  const page = useRef<ScrollView>(null);
  const request = useCodeRequest();
  const [googleBusy, setGoogleBusy] = useState(false);
  // Top of the form within the scrolled content, kept in a ref since a new value needs no render.
  const formTop = useRef(0);
  useWayIn();

  // As far as the page goes: on a small phone its end would push the number out of sight.
  useEffect(() => {
    if (keyboard === 0) return;
    // Waits one frame, because the keyboard's height also goes into the bottom padding, and the
    // page can scroll far enough only once that is laid out.
    const frame = requestAnimationFrame(() => page.current?.scrollTo({ y: formTop.current }));
    return () => cancelAnimationFrame(frame);
  }, [keyboard]);

  const signInWithGoogle = async () => {
    // A ref changes at once, whereas state shows only in the next render, so a quick second tap is
    // stopped here.
    if (request.running.current) return;
    request.running.current = true;
    setGoogleBusy(true);
    try {
      await useAppStore.getState().signInWithGoogle();
    } catch (failure) {
      report(failure);
      showDialog({
        title: 'ورود با گوگل',
        message: isApiAuthConfigured
          ? authErrorMessage(failure)
          : 'ورود با گوگل هنوز فعال نشده است.',
      });
    }
    // Reached after a failure too, since the catch does not throw again; otherwise both ways in
    // would stay blocked.
    request.running.current = false;
    setGoogleBusy(false);
  };

  return (
    <ScrollView
      ref={page}
      style={styles.page}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      bounces={false}
    >
      <LightStatusBar />
      <LoginHero />
      <View
        onLayout={({ nativeEvent }) => {
          formTop.current = nativeEvent.layout.y;
        }}
        style={[styles.sheet, { paddingBottom: keyboard + insets.bottom + spacing.lg }]}
      >
        <PhoneSection request={request} blocked={googleBusy} />
        <OrDivider />
        <GoogleButton busy={googleBusy} blocked={request.busy} onPress={signInWithGoogle} />
        <LegalNotice />
      </View>
    </ScrollView>
  );
}

/**
 * The content grows to at least the height of the screen, and the hero takes what the form leaves
 * over, so the form sits at the bottom.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.loginHero.background },
    content: { flexGrow: 1 },
    sheet: {
      paddingHorizontal: spacing.xl,
      paddingTop: spacing.xxl,
      borderTopLeftRadius: 32,
      borderTopRightRadius: 32,
      backgroundColor: colors.home.background,
    },
  });
