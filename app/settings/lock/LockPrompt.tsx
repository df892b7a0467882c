/*
 * Draws the lock: takes the PIN, shows why a try was refused, and offers signing out to someone
 * who forgot it. Each key of the pad hands the whole new text to `type`, which tries it at the
 * store as soon as it is complete. The right PIN sets the store's `locked` to false, and the gate
 * then takes this prompt away. The dialogs hang on one `question` state, which also conceals the
 * pad beneath them.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { startFresh } from '@/core/navigation/startFresh';
import { AppText } from '@/core/widgets/AppText';
import { BrandIcon } from '@/core/widgets/brand/BrandIcon';
import { Press } from '@/core/widgets/Press';
import { DialogCard } from '@/core/widgets/sheets/DialogCard';
import { announce } from '@/platform/announce';
import { onBackPress } from '@/platform/backPress';
import { Concealed } from '@/platform/Concealed';
import { focusInside } from '@/platform/focusInside';
import { dismissKeyboard } from '@/platform/keyboard';
import { useAppLock } from './appLockStore';
import { PinDots } from './PinDots';
import { PinPad } from './PinPad';
import { cooldownNotice, isCompletePin, isPin, pinLength } from './pin';
import { usePinWait } from './usePinWait';

/** How long a wrong PIN stays to be seen. */
const CLEAR_MS = 420;

/**
 * A running wait comes before the plain refusal: while it lasts, even the right PIN is turned
 * down.
 */
const refusal = (wait: number) =>
  wait > 0 ? cooldownNotice(wait) : 'رمز درست نیست. دوباره وارد کن.';

function useEntry() {
  const [entry, setEntry] = useState('');
  const [wrong, setWrong] = useState(false);
  // The pending removal of wrong digits, kept in a ref because nothing drawn depends on it.
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(clearing.current), []);

  const type = (text: string) => {
    // She may type on before the 420 ms are over. After a wrong 0000 a 7 makes the entry '7', and
    // the old timer would wipe it if it still ran.
    clearTimeout(clearing.current);
    setWrong(false);
    setEntry(text);
    // waitLeft reads the store when it is called, so below it already includes a wait that this
    // very try has started.
    const { unlock, waitLeft } = useAppLock.getState();
    // An incomplete text must not reach unlock, which would count it as a wrong PIN. isPin gives
    // the store a check to run on the PIN it holds, so that never comes up here.
    if (!isCompletePin(text) || unlock(isPin(text))) return;
    setWrong(true);
    // Spoken once: as a live text, the wait would be read anew with every second.
    announce(refusal(waitLeft()));
    // Takes away just the digits. `wrong` stays true until the next key, and the refusal stays
    // readable with it.
    clearing.current = setTimeout(() => setEntry(''), CLEAR_MS);
  };
  return { entry, wrong, type };
}

export function LockPrompt() {
  const styles = useThemedStyles(sheet);
  const { entry, wrong, type } = useEntry();
  // Above 0 it turns the pad off and puts the remaining wait in the line under the dots.
  const wait = usePinWait();
  // Undefined means that no dialog is open.
  const [question, ask] = useState<Question>();
  const view = useRef<View>(null);
  // Who asks last is heard first, and screens may still open below: each tick of the clock asks anew.
  useEffect(() => onBackPress(() => true));
  useEffect(() => {
    // A field that she left below would call the phone's keyboard back, over the pad.
    dismissKeyboard();
    // What focusInside returns serves as the effect's cleanup when the prompt goes.
    return focusInside(view.current);
  }, []);
  return (
    <SafeAreaView ref={view} accessibilityViewIsModal style={styles.layer}>
      <Concealed when={question !== undefined} style={styles.fill}>
        <ScrollView contentContainerStyle={styles.content} bounces={false}>
          <BrandIcon />
          <AppText role="heading" weight="bold" style={styles.title}>
            کلوا قفل است
          </AppText>
          <AppText style={styles.text}>{`رمز ${pinLength} رقمی‌ات را وارد کن.`}</AppText>
          <PinDots entered={entry.length} invalid={wrong} />
          <AppText style={styles.text}>{wait > 0 || wrong ? refusal(wait) : ' '}</AppText>
          {/* The wrong digits are still to be seen, but the next one begins anew. */}
          <PinPad value={wrong ? '' : entry} onChange={type} disabled={wait > 0} />
          <Press onPress={() => ask('forgotten')} style={styles.forgotten}>
            <AppText style={styles.text}>رمز را فراموش کرده‌ام</AppText>
          </Press>
        </ScrollView>
      </Concealed>
      {question && <SignOutOffer about={question} ask={ask} />}
    </SafeAreaView>
  );
}

type Question = 'forgotten' | 'failed';

/** Also tells when she could not be signed out: then she stays here, and may try again. */
function SignOutOffer({ about, ask }: { about: Question; ask: (next?: Question) => void }) {
  const signOut = async () => {
    try {
      // Login opens only after logout has resolved, so a failed logout leaves her on the lock.
      await useAppStore.getState().logout();
      startFresh('/(auth)/login');
    } catch (failure) {
      report(failure);
      // `ask` belongs to LockPrompt, which is still mounted, though this offer closed when she
      // answered. That is how the failure can open a dialog later.
      ask('failed');
    }
  };
  const close = () => ask(undefined);
  if (about === 'failed')
    return (
      <DialogCard
        title="خروج انجام نشد"
        message="اینترنت را بررسی کن و دوباره تلاش کن."
        buttons={[{ label: 'باشه', value: 'ok' }]}
        onDismiss={close}
        onAnswer={close}
      />
    );
  return (
    <DialogCard
      title="رمز را فراموش کرده‌ای؟"
      message="رمز فقط روی همین گوشی ذخیره شده و راه بازیابی ندارد. با خروج از حساب، قفل برداشته می‌شود و بعد از ورود دوباره، ثبت‌هایت از حساب برمی‌گردند."
      buttons={[
        { label: 'بی‌خیال', value: 'stay', style: 'cancel' },
        { label: 'خروج از حساب', value: 'leave', style: 'destructive' },
      ]}
      onDismiss={close}
      onAnswer={(answer) => {
        close();
        // Not awaited: signOut catches its own failures, so no rejection is left over.
        if (answer === 'leave') signOut();
      }}
    />
  );
}

/**
 * flexGrow centres the content on a tall screen and still lets it scroll on a short one.
 */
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
