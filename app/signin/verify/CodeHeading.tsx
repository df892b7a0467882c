/*
 * Shows the heading over the code field and swaps it for a welcome once the verification succeeds.
 * Both headings stay mounted; a single value from 0 to 1 fades one out while the other fades in.
 * Below the question, a private component picks the line that fits: no number, no service, an
 * expired code, or where the code was sent.
 */
import { toUiDigits } from 'domain/digits';
import { readableIranPhone } from 'domain/phone';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isApiAuthConfigured } from '@/core/backend/session';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import {
  Animated,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from '@/platform/motion';
import { otpSuccessTiming } from './otpSuccessTiming';
import type { useVerification } from './useVerification';

/**
 * The whole verification is handed in, since the heading needs its status, and the line below
 * needs its expiry, code length and in-flight flag.
 */
type Props = {
  phone: string | undefined;
  reduced: boolean;
  /** Takes no more height than its words. */
  tight: boolean;
  verification: ReturnType<typeof useVerification>;
};

/** Two headings on one place: the question, and after the right code the welcome. */
export function CodeHeading({ phone, reduced, tight, verification }: Props) {
  const styles = useThemedStyles(sheet);
  const succeeded = verification.status === 'success';
  const done = useSharedValue(0);
  useEffect(() => {
    if (!succeeded) {
      // Brings the question back at once, without a fade, whenever the status is not success.
      done.set(0);
      return;
    }
    // Timed by the shared success timing, so the swap keeps step with the boxes and the progress
    // bar. Reduced motion drops the delay but keeps the short fade.
    done.set(withDelay(reduced ? 0 : otpSuccessTiming.dots, withTiming(1, { duration: 280 })));
  }, [succeeded, reduced, done]);
  // At 0 the question stands in place; at 1 it is gone and has moved up by 8.
  const leaving = useAnimatedStyle(() => ({
    opacity: 1 - done.get(),
    transform: [{ translateY: -8 * done.get() }],
  }));
  // The mirror image: the welcome starts 8 lower and settles as it appears.
  const arriving = useAnimatedStyle(() => ({
    opacity: done.get(),
    transform: [{ translateY: 8 * (1 - done.get()) }],
  }));
  // The welcome lies over the question and adds no height, so nothing below jumps during the swap.
  // Screen readers get only the heading that counts, as aria-hidden changes with the status and
  // not with the fade.
  return (
    <View aria-live="polite" style={[styles.area, !tight && styles.roomy]}>
      <Animated.View aria-hidden={succeeded} style={leaving}>
        <AppText weight="bold" role="heading" style={styles.title}>
          کد تأیید را وارد کن
        </AppText>
        <Request phone={phone} verification={verification} />
      </Animated.View>
      <Animated.View
        pointerEvents="none"
        aria-hidden={!succeeded}
        style={[StyleSheet.absoluteFill, arriving]}
      >
        <AppText weight="bold" style={styles.title}>
          شماره‌ات تأیید شد
        </AppText>
        <AppText style={styles.line}>چند لحظه صبر کن، داری وارد کلوا می‌شوی.</AppText>
      </Animated.View>
    </View>
  );
}

function Request({ phone, verification }: Pick<Props, 'phone' | 'verification'>) {
  const styles = useThemedStyles(sheet);
  // The order matters: without a number there is none to format below, and expiry is of interest
  // only where codes can be sent.
  if (!phone)
    return (
      <AppText style={styles.line}>برای گرفتن کد، به صفحهٔ قبل برگرد و شماره‌ات را وارد کن.</AppText>
    );
  if (!isApiAuthConfigured)
    return <AppText style={styles.line}>ارسال کد در این محیط فعال نیست.</AppText>;
  if (verification.expired)
    return <AppText style={styles.line}>اعتبار کد تمام شده است. برای ادامه، کد تازه بگیر.</AppText>;
  const back = () => {
    // Going back is ignored while a check is in flight. The ref is read at the tap, so it holds
    // even before a new render.
    if (!verification.inFlight.current) leaveScreen('/(auth)/login');
  };
  return (
    <AppText style={styles.line}>
      {`کد ${toUiDigits(verification.length)} رقمی به ${readableIranPhone(phone)} پیامک شد. `}
      <AppText role="link" weight="bold" style={styles.change} onPress={back}>
        تغییر شماره
      </AppText>
    </AppText>
  );
}

/**
 * The minimum height keeps the field below steady when the line wraps differently; the tight
 * variant gives that up.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    area: { marginTop: 12 },
    roomy: { minHeight: 96 },
    title: { fontSize: 22, lineHeight: 36, color: colors.home.ink },
    line: { fontSize: 15, lineHeight: 28, color: colors.home.muted },
    change: { fontSize: 15, lineHeight: 28, color: colors.home.accent },
  });
