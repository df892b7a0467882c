/*
 * Shows what belongs under the code field at each moment. While a code is checked there is a line
 * saying so; before that, or after an error, a message and the way to a new code; after success a
 * bar that fills until the screen leaves. Status, message and countdown come from the
 * verification, and the resend itself is the parent's callback.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import {
  Animated,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from '@/platform/motion';
import { CountdownRing } from './CountdownRing';
import { otpSuccessTiming } from './otpSuccessTiming';
import type { CodeMessage, useVerification } from './useVerification';

type Props = {
  phone: string | undefined;
  reduced: boolean;
  verification: ReturnType<typeof useVerification>;
  onResend: () => void;
};

/** Under the code: how the check stands, what went wrong, and when a new code may be asked for. */
export function CodeStanding({ phone, reduced, verification, onResend }: Props) {
  const styles = useThemedStyles(sheet);
  const { status, message } = verification;
  // Only in these two states may a message or the resend control show. During a check or after
  // success they vanish, even if a message is still set.
  const waiting = status === 'idle' || status === 'error';
  return (
    <View style={styles.area}>
      {/* Stands before its text comes: only then does the screen reader notice the change. */}
      <View aria-live="polite">
        {status === 'verifying' && <AppText style={styles.muted}>در حال بررسی کد…</AppText>}
        {waiting && message && <Message message={message} />}
      </View>
      {status === 'success' && <EntryProgress reduced={reduced} />}
      {waiting && phone && <ResendControl verification={verification} onResend={onResend} />}
    </View>
  );
}

/**
 * A message need not be an error: a plain notice appears muted and without the icon. The text may
 * shrink, so a long one wraps beside the icon instead of pushing it out.
 */
function Message({ message }: { message: CodeMessage }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      {message.error && <Icon name="error" variant="filled" size={16} color={colors.danger} />}
      <AppText
        weight={message.error ? 'semibold' : 'regular'}
        style={[styles.muted, styles.message, message.error && styles.error]}
      >
        {message.text}
      </AppText>
    </View>
  );
}

/**
 * Shows one of three things in a fixed order: a spinner while a new code is being requested, the
 * countdown while the wait lasts, then the button.
 */
function ResendControl({ verification, onResend }: Pick<Props, 'verification' | 'onResend'>) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { wait, label } = verification.countdown;
  if (verification.resending) return <ActivityIndicator color={colors.home.accent} />;
  // The row is a single element for screen readers, with the label as its name, so the ring and
  // the text are not read separately. The ring gets the longest wait as well, to set the remaining
  // one against.
  if (wait > 0)
    return (
      <View accessible role="timer" aria-label={label} style={styles.row}>
        <CountdownRing wait={wait} longest={verification.longestWait} />
        <AppText weight="semibold" style={styles.accent}>
          {label}
        </AppText>
      </View>
    );
  // Appears only when the wait has reached 0, so onResend cannot be pressed from here earlier.
  return (
    <Press label="ارسال دوباره کد" onPress={onResend} style={[styles.row, styles.resend]}>
      <AppText style={styles.muted}>کد نرسید؟</AppText>
      <AppText weight="bold" style={styles.accent}>
        ارسال دوباره
      </AppText>
    </Press>
  );
}

/** Full at the moment when the screen leaves. */
function EntryProgress({ reduced }: { reduced: boolean }) {
  const styles = useThemedStyles(sheet);
  // Starts empty with each success, because the bar is mounted only in that state.
  const progress = useSharedValue(0);
  useEffect(() => {
    // Delay and duration add up to exactly the leave time: start + (leave - start). The start must
    // therefore stay below the leave time, or the duration would turn negative.
    const start = otpSuccessTiming.dots + 60;
    progress.set(
      reduced
        ? withTiming(1, { duration: 600 })
        : withDelay(start, withTiming(1, { duration: otpSuccessTiming.leave - start })),
    );
  }, [reduced, progress]);
  // A progress of 0.5 gives "50%", which is 60 of the track's 120.
  const filled = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

/**
 * The minimum height holds the place when the content changes or is missing, so what surrounds it
 * moves less.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    area: {
      minHeight: 56,
      marginVertical: spacing.lg,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    muted: { fontSize: 14, lineHeight: 26, color: colors.home.muted },
    message: { flexShrink: 1 },
    error: { color: colors.danger },
    accent: { fontSize: 14, lineHeight: 26, color: colors.home.accent },
    resend: { minHeight: 44, paddingHorizontal: spacing.lg, borderRadius: radius.md },
    track: {
      width: 120,
      height: 4,
      flexDirection: 'row-reverse',
      borderRadius: 2,
      overflow: 'hidden',
      backgroundColor: colors.home.line,
    },
    fill: { height: 4, backgroundColor: colors.home.sageInk },
  });
