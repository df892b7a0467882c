/*
 * Puts one story slide on the whole screen and turns touches, swipes, the back button and the
 * running clock into calls to its parent. The parent owns the position: it passes the index and
 * the slide, and moves them on when onNext or onPrevious is called. The only state kept here is
 * whether a finger is down on a tap zone, which stops StoryProgress together with the parent's own
 * pause and the app's being in the background. A slide with a picture shows just that picture;
 * others get the story's cover and a StoryPanel.
 */
import type { Story, StorySlide } from 'domain/api/content';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { storyImageUrl } from '@/library/readingRepository';
import { useForeground } from '@/platform/foreground';
import { GestureDetector } from '@/platform/gestures';
import { useHardwareBack } from '@/platform/hardwareBack';
import { Animated, FadeIn } from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { pictureAddresses, StoryImage } from '../StoryImage';
import { type PlayerAction, type PlayerNotice, StoryFooter } from './StoryFooter';
import { StoryPanel } from './StoryPanel';
import { StoryProgress } from './StoryProgress';
import { usePlayerGestures } from './usePlayerGestures';

/** A touch this long holds the slide and is no tap. */
const HOLD_MS = 220;

type Props = {
  story: Story;
  index: number;
  panel: StorySlide;
  /**
   * In milliseconds, for a slide that is never paused.
   */
  duration: number;
  title: string;
  date: string;
  paused: boolean;
  /**
   * Feeds both the upward swipe and the footer's link. Without it the page follows an upward drag
   * for 24 points at most instead of 140, and nothing opens.
   */
  swipeUp?: { label: string; onOpen: () => void };
  notice?: PlayerNotice;
  actions: PlayerAction[];
  onNext: () => void;
  onPrevious: () => void;
  onNextStory: () => void;
  onPreviousStory: () => void;
  onClose: () => void;
};

/** One slide, full screen. It is not mirrored: time runs from left to right, as does "forward". */
export function StoryPlayer(props: Props) {
  const { story, index, panel, duration, paused, swipeUp, onNext, onPrevious, onClose } = props;
  const { colors, scheme } = useTheme();
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // True from the first contact, before it is known whether the touch will be a tap or a hold, so
  // the clock stands still in both cases.
  const [held, setHeld] = useState(false);
  const active = useForeground();
  // The gesture changes no slide, only the story; slides change by tap or when their time runs
  // out. The moved style must sit on the page itself, so that it follows the finger.
  const { gesture, moved } = usePlayerGestures({
    onOpen: swipeUp?.onOpen,
    onClose,
    onNextStory: props.onNextStory,
    onPreviousStory: props.onPreviousStory,
  });
  useHardwareBack(onClose);
  // Undefined means that the slide has no picture of its own, which selects the cover and panel
  // below. When there is one, heading, body, title and date are not drawn.
  const picture = storyImageUrl(panel.image);
  /** Covers are bright; without one the ground is the theme's. */
  const isDark =
    picture !== undefined || (scheme === 'dark' && pictureAddresses(story, 'full').length === 0);
  // Both zones share these handlers. A touch of 100 ms pauses, resumes and then changes the slide;
  // one of 400 ms passes HOLD_MS, so it pauses and resumes but leaves the slide where it is.
  const tapZone = (onTap: () => void) => ({
    delayLongPress: HOLD_MS,
    // Its presence keeps a long touch from ending in a tap.
    onLongPress: () => {},
    onPressIn: () => setHeld(true),
    onPressOut: () => setHeld(false),
    onPress: onTap,
  });

  // Order matters here. The picture comes first, the tap zones lie over it, and the content comes
  // after them with box-none, so its buttons win while its empty parts let taps through. The
  // progress bar is keyed by story alone: it survives a change of slide, which it detects by
  // comparing indexes, and starts anew with another story. The picture and the panel are keyed by
  // slide as well, so each one fades in.
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={[styles.page, moved]}>
        {picture && (
          <SlidePicture
            key={`${story.id}-${index}`}
            address={picture}
            alt={panel.alt}
            top={insets.top}
            bottom={insets.bottom}
          />
        )}
        <Pressable
          {...tapZone(onPrevious)}
          role="button"
          aria-label="بخش قبلی"
          style={[styles.zone, styles.back]}
        />
        <Pressable
          {...tapZone(onNext)}
          role="button"
          aria-label="بخش بعدی"
          style={[styles.zone, styles.forward]}
        />
        {!isDark && (
          <LinearGradient
            pointerEvents="none"
            colors={[colors.reading.onCover, 'transparent']}
            style={[styles.veil, styles.light, { height: insets.top + 72 }]}
          />
        )}
        <View pointerEvents="box-none" style={[styles.top, { top: insets.top + spacing.sm }]}>
          <StoryProgress
            key={story.id}
            count={story.slides.length}
            index={index}
            duration={duration}
            paused={held || paused || !active}
            light={isDark}
            onDone={onNext}
          />
          <Pressable
            role="button"
            aria-label="بستن"
            hitSlop={10}
            onPress={onClose}
            style={styles.close}
          >
            <Icon
              name="close"
              size={26}
              color={isDark ? colors.reading.onCover : colors.reading.cover}
            />
          </Pressable>
        </View>
        <View aria-live="polite" pointerEvents="box-none" style={styles.content}>
          {!picture && (
            <>
              <StoryImage
                story={story}
                size="full"
                style={[styles.cover, { height: insets.top + 0.78 * width }]}
              />
              <StoryPanel
                key={`${story.id}-${index}`}
                eyebrow={`${props.title} · ${props.date}`}
                heading={panel.heading}
                body={panel.body}
              />
            </>
          )}
          <StoryFooter
            overPicture={picture !== undefined}
            link={swipeUp}
            notice={props.notice}
            actions={props.actions}
          />
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * Here top and bottom are the safe area insets, not positions.
 */
type PictureProps = { address: string; alt?: string; top: number; bottom: number };

/**
 * Darkens the upper and lower edges so that the light bar and the footer stay readable on a bright
 * picture. With a top inset of 47 the upper shade is 167 high.
 */
function SlidePicture({ address, alt, top, bottom }: PictureProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Animated.View entering={FadeIn.duration(220)} style={styles.picture}>
      <Picture source={address} label={alt} style={StyleSheet.absoluteFill} />
      <LinearGradient
        pointerEvents="none"
        colors={[colors.scrim, 'transparent']}
        style={[styles.veil, { top: 0, height: top + 120 }]}
      />
      <LinearGradient
        pointerEvents="none"
        colors={['transparent', colors.scrim]}
        style={[styles.veil, { bottom: 0, height: bottom + 170 }]}
      />
    </Animated.View>
  );
}

/**
 * The zones split the full width without overlap: on a screen 400 wide, back takes the left 128
 * and forward the other 272. The veil and the top bar share zIndex 1, so the bar, rendered later,
 * lies above the veil.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.home.background },
    picture: { ...StyleSheet.absoluteFill, backgroundColor: colors.reading.cover },
    veil: { position: 'absolute', left: 0, right: 0 },
    // The dark bar is read on dark covers too.
    light: { top: 0, zIndex: 1, opacity: 0.7 },
    // Makes room where large text on a small screen needs it.
    cover: { flexShrink: 1 },
    zone: { position: 'absolute', top: 0, bottom: 0 },
    back: { left: 0, width: '32%' },
    forward: { left: '32%', right: 0 },
    top: {
      position: 'absolute',
      zIndex: 1,
      left: spacing.lg,
      right: spacing.lg,
      gap: spacing.sm,
    },
    close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    content: { flex: 1, justifyContent: 'flex-end' },
  });
