/*
 * Shows the picture of a pregnancy week in an embedded page, with a spinner or a retry button laid
 * over it. The outer component turns the week into a sheet, a stage and a description; the inner
 * one reads the sheet, builds the page from it and then steers that page through a ref. The page
 * answers with messages, and these, together with a time limit, move the status between loading,
 * ready and error. Stage and motion are sent to the running page, so a new week of the same sheet
 * needs no reload.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import { useForeground } from '@/platform/foreground';
import { useReducedMotion } from '@/platform/reducedMotion';
import { ScenePage, type ScenePageHandle } from '@/platform/ScenePage';
import { pregnancyGrowth } from '../growth';
import { pregnancySceneDocument } from './sceneDocument';
import { type Atlas, sheetAddress } from './sheets';

/**
 * The longest unbroken wait in view before loading counts as failed.
 */
const PATIENCE_MS = 15_000;

export function PregnancyScene({ week }: { week: number }) {
  // Counts the retries. It is part of the key below, so raising it discards the old Stage with its
  // address, status and timer, and mounts a fresh one that reads the sheet again.
  const [attempt, setAttempt] = useState(0);
  const { artwork, stage, alt } = pregnancyGrowth(week);
  // Weeks whose artwork names no sheet still load the first one, so moving from them to a stage of
  // sheet 0 keeps the same page.
  const atlas = artwork.atlas ?? 0;
  return (
    <Stage
      // Another sheet and another try begin anew; another week of the same sheet does not.
      key={`${atlas}-${attempt}`}
      atlas={atlas}
      stage={stage}
      alt={alt}
      onRetry={() => setAttempt(attempt + 1)}
    />
  );
}

type Props = { atlas: Atlas; stage: number; alt: string; onRetry: () => void };

function Stage({ atlas, stage, alt, onRetry }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const page = useRef<ScenePageHandle>(null);
  // Undefined until the sheet has been read; no page is mounted before that.
  const [address, setAddress] = useState<string>();
  const [status, setStatus] = useState<'loading' | 'ready' | 'error'>('loading');
  const focused = useIsFocused();
  const foreground = useForeground();
  const still = useReducedMotion(true);
  // Leaving the screen or the app stops the motion as well as the waiting.
  const inView = focused && foreground;
  const motion = inView && !still;

  // A read cannot be cancelled, so the flag makes a result that arrives after unmounting or a
  // change of sheet count for nothing.
  useEffect(() => {
    let gone = false;
    sheetAddress(atlas).then(
      (read) => gone || setAddress(read),
      () => gone || setStatus('error'),
    );
    return () => {
      gone = true;
    };
  }, [atlas]);

  // Reaches a page that is already mounted. Before that the ref is empty and the call is skipped;
  // the reply to 'ready' in hear makes up for it.
  useEffect(() => page.current?.show({ stage, motion }), [stage, motion]);

  // Out of view nothing is drawn, so there is nothing to wait for.
  const waiting = status === 'loading' && inView;
  // Going out of view clears the timer, and coming back starts a full one: 10 seconds of loading,
  // a pause and 10 more seconds do not add up to a failure.
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setStatus('error'), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [waiting]);

  // 'ready' means that the page can take orders, so it gets the current stage and motion; the
  // spinner stays until 'rendered'. A 'rendered' that comes after the time limit still replaces
  // the error with the picture.
  const hear = (message: string) => {
    if (message === 'ready') page.current?.show({ stage, motion });
    if (message === 'rendered') setStatus('ready');
    if (message === 'error') setStatus('error');
  };
  // The covers lie over the page instead of replacing it, because it has to stay mounted to go on
  // loading.
  return (
    <View style={styles.block}>
      <View accessible role="img" aria-label={alt} pointerEvents="none" style={styles.page}>
        {address && (
          <ScenePage
            ref={page}
            label={alt}
            document={pregnancySceneDocument(address, atlas, colors)}
            onLoadStart={() => setStatus('loading')}
            onMessage={hear}
            onFail={() => setStatus('error')}
          />
        )}
      </View>
      {status === 'loading' && (
        <View style={styles.cover}>
          <ActivityIndicator
            accessibilityLabel="در حال آماده شدن تصویر"
            color={colors.home.accent}
          />
        </View>
      )}
      {status === 'error' && (
        <View style={styles.cover}>
          <AppText style={styles.text}>تصویر باز نشد.</AppText>
          <Press label="تلاش دوباره برای نمایش تصویر" onPress={onRetry} style={styles.retry}>
            <AppText weight="semibold" style={styles.retryLabel}>
              تلاش دوباره
            </AppText>
          </Press>
        </View>
      )}
    </View>
  );
}

/**
 * The cover needs its opaque background to hide a half-drawn page beneath it.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { height: 310, backgroundColor: colors.home.surface },
    page: { flex: 1 },
    cover: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.home.surface,
    },
    text: { ...homeTypography.body, textAlign: 'center', color: colors.home.muted },
    retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.lg },
    retryLabel: {
      ...homeTypography.body,
      textDecorationLine: 'underline',
      color: colors.home.lilacInk,
    },
  });
