import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/core/AppText';
import { useAppStore } from '@/core/appStore';
import { BrandIcon } from '@/core/brand/BrandIcon';
import { DialogCard } from '@/core/DialogCard';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { announce } from '@/platform/announce';
import { onBackPress } from '@/platform/backPress';
import { Concealed } from '@/platform/Concealed';
import { focusInside } from '@/platform/focusInside';
import { dismissKeyboard } from '@/platform/keyboard';
import { startFresh } from '@/shell/startFresh';
import { useAppLock } from './appLockStore';
import { PinDots } from './PinDots';
import { PinPad } from './PinPad';
import { cooldownLeft, cooldownNotice, isCompletePin, pinLength } from './pin';

/** How long a wrong PIN stays to be seen. */
const CLEAR_MS = 420;

const refusal = (wait: number) =>
  wait > 0 ? cooldownNotice(wait) : 'رمز درست نیست. دوباره وارد کن.';

function useEntry() {
  const cooldownUntil = useAppLock((state) => state.cooldownUntil);
  const [entry, setEntry] = useState('');
  const [wrong, setWrong] = useState(false);
  const [now, setNow] = useState(Date.now);
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), 1000);
    return () => {
      clearInterval(clock);
      clearTimeout(clearing.current);
    };
  }, []);

  const type = (text: string) => {
    clearTimeout(clearing.current);
    setWrong(false);
    setEntry(text);
    if (!isCompletePin(text) || useAppLock.getState().unlock(text)) return;
    const time = Date.now();
    setWrong(true);
    setNow(time);
    // Spoken once: as a live text, the wait would be read anew with every second.
    announce(refusal(cooldownLeft(useAppLock.getState().cooldownUntil, time)));
    clearing.current = setTimeout(() => setEntry(''), CLEAR_MS);
  };
  return { entry, wrong, wait: cooldownLeft(cooldownUntil, now), type };
}

export function LockPrompt() {
  const styles = useThemedStyles(sheet);
  const { entry, wrong, wait, type } = useEntry();
  const [forgotten, setForgotten] = useState(false);
  const view = useRef<View>(null);
  // Who asks last is heard first, and screens may still open below: each tick of the clock asks anew.
  useEffect(() => onBackPress(() => true));
  useEffect(() => {
    // A field that she left below would call the phone's keyboard back, over the pad.
    dismissKeyboard();
    return focusInside(view.current);
  }, []);
  return (
    <SafeAreaView ref={view} accessibilityViewIsModal style={styles.layer}>
      <Concealed when={forgotten} style={styles.fill}>
        <ScrollView contentContainerStyle={styles.content} bounces={false}>
          <BrandIcon />
          <AppText role="heading" weight="bold" style={styles.title}>
            کلوا قفل است
          </AppText>
          <AppText style={styles.text}>{`رمز ${pinLength} رقمی‌ات را وارد کن.`}</AppText>
          <PinDots entered={entry.length} invalid={wrong} />
          <AppText style={styles.text}>{wait > 0 || wrong ? refusal(wait) : ' '}</AppText>
          <PinPad value={entry} onChange={type} disabled={wait > 0} />
          <Press onPress={() => setForgotten(true)} style={styles.forgotten}>
            <AppText style={styles.text}>رمز را فراموش کرده‌ام</AppText>
          </Press>
        </ScrollView>
      </Concealed>
      {forgotten && <SignOutOffer onClose={() => setForgotten(false)} />}
    </SafeAreaView>
  );
}

async function signOut() {
  try {
    await useAppStore.getState().logout();
  } catch {
    // The back end can't be reached: she stays here, and may try again.
    return;
  }
  startFresh('/(auth)/login');
}

function SignOutOffer({ onClose }: { onClose: () => void }) {
  return (
    <DialogCard
      title="رمز را فراموش کرده‌ای؟"
      message="رمز فقط روی همین گوشی ذخیره شده و راه بازیابی ندارد. با خروج از حساب، قفل برداشته می‌شود و بعد از ورود دوباره، ثبت‌هایت از حساب برمی‌گردند."
      buttons={[
        { label: 'بی‌خیال', value: 'stay', style: 'cancel' },
        { label: 'خروج از حساب', value: 'leave', style: 'destructive' },
      ]}
      onDismiss={onClose}
      onAnswer={(answer) => {
        onClose();
        if (answer === 'leave') signOut();
      }}
    />
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.home.background },
    fill: { flex: 1 },
    content: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.md,
      padding: spacing.xl,
    },
    title: { ...readingTypography.hero, marginTop: spacing.md, color: colors.home.ink },
    text: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    forgotten: { minHeight: 48, justifyContent: 'center', paddingHorizontal: spacing.lg },
  });
