/*
 * Shows content in a panel that slides up from the bottom edge over a scrim. Sheet registers its
 * close handler and wraps Panel in an Overlay, which keeps the panel drawn for the leaving time
 * after the caller has stopped rendering it. Panel asks useLeaving which way it is going and picks
 * the matching animations. Whether it is open is the caller's state, so the cross, the scrim and
 * closeSheets do no more than call onClose.
 */
import { type ReactNode, useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { onCloseSheets } from '@/core/navigation/closeSheets';
import { useKeyboardInset } from '@/platform/keyboard';
import { Animated } from '@/platform/motion';
import { Overlay, useLeaving } from '@/platform/overlay';
import { useReducedMotion } from '@/platform/reducedMotion';
import { AppText } from '../AppText';
import { Boundary } from '../Boundary';
import { type FilledIcon, Icon } from '../icons';
import { Press } from '../Press';

type Props = {
  /**
   * Serves as the visible heading and as the dialog's spoken name.
   */
  title: string;
  icon?: FilledIcon;
  onClose: () => void;
  children: ReactNode;
  /** Stays below the scrolling content and offers its own way to close, in place of the cross. */
  footer?: ReactNode;
  /** `page` lets cards stand out on it; `calendar` has the calendar's own neutral colours. */
  tone?: 'plain' | 'page' | 'calendar';
  /**
   * Names the cross and the scrim alike, as both close the sheet.
   */
  closeLabel?: string;
};

/** A sheet at the bottom of the screen, open for as long as it is drawn. */
export function Sheet(props: Props) {
  // With reduced motion no animation is applied, so the leaving time is 0 as well; otherwise a
  // motionless panel would linger for 180 ms.
  const still = useReducedMotion();
  const { onClose } = props;
  // What onCloseSheets returns runs as the effect's cleanup, on unmount and whenever onClose
  // changes. A caller that passes a new function with each render therefore registers anew each
  // time.
  useEffect(() => onCloseSheets(onClose), [onClose]);
  return (
    <Overlay onRequestClose={onClose} leaveMs={still ? 0 : LEAVE_MS}>
      <Panel {...props} still={still} />
    </Overlay>
  );
}

/**
 * Separate from Sheet because useLeaving has to be asked from inside the Overlay that Sheet draws.
 */
function Panel({
  title,
  icon,
  onClose,
  children,
  footer,
  tone = 'plain',
  closeLabel = 'بستن',
  still,
}: Props & { still: boolean }) {
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  // Goes into the panel's bottom padding together with the safe area, so the content rises above
  // the keyboard while the panel's background still reaches the edge of the screen.
  const keyboard = useKeyboardInset();
  const motion = useLeaving() ? leave : enter;
  // The scrim closes the sheet even when a footer has taken the place of the cross.
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.scrim, !still && motion.scrim]}>
        <Pressable
          role="button"
          aria-label={closeLabel}
          tabIndex={-1}
          onPress={onClose}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View
        role="dialog"
        aria-modal
        aria-label={title}
        style={[
          styles.panel,
          styles[tone],
          { paddingBottom: keyboard + insets.bottom + spacing.lg },
          !still && motion.panel,
        ]}
      >
        <View style={styles.grabber} />
        <View style={styles.head}>
          {icon && <Icon name={icon} variant="filled" />}
          <AppText role="heading" weight="semibold" style={styles.title}>
            {title}
          </AppText>
          {!footer && (
            <Press label={closeLabel} onPress={onClose} style={styles.close}>
              <Icon name="close" />
            </Press>
          )}
        </View>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.body}
        >
          <Boundary>{children}</Boundary>
        </ScrollView>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </Animated.View>
    </View>
  );
}

/**
 * Both the overlay's waiting time and the length of the leaving animations; if the overlay waited
 * for less, the slide would be cut off.
 */
const LEAVE_MS = 180;

const shown = { opacity: 1 };
const clear = { opacity: 0 };
const up = { transform: [{ translateY: '0%' }] };
/**
 * Measured in the panel's own height, so it ends below the screen however tall its content makes
 * it.
 */
const below = { transform: [{ translateY: '100%' }] };

/**
 * The scrim is fully dark after 220 ms, 60 before the panel comes to rest.
 */
const enter = {
  scrim: { animationName: { from: clear, to: shown }, animationDuration: 220 },
  panel: {
    animationName: { from: below, to: up },
    animationDuration: 280,
    animationTimingFunction: 'ease-out',
  },
} as const;

/**
 * Filling forwards holds the last frame, so the panel does not jump back into view between the end
 * of its animation and its removal.
 */
const leaving = { animationDuration: LEAVE_MS, animationFillMode: 'forwards' } as const;

const leave = {
  scrim: { ...leaving, animationName: { from: shown, to: clear } },
  panel: { ...leaving, animationName: { from: up, to: below }, animationTimingFunction: 'ease-in' },
} as const;

/**
 * The panel stops at 85% of the layer's height, and the body is the part allowed to shrink, so
 * long content scrolls while head and footer stay in sight.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    layer: { flex: 1, justifyContent: 'flex-end' },
    fill: { flex: 1 },
    scrim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
    panel: {
      width: '100%',
      maxWidth: 560,
      maxHeight: '85%',
      alignSelf: 'center',
      paddingTop: spacing.md,
      paddingHorizontal: spacing.xl,
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
    },
    plain: { backgroundColor: colors.home.surface },
    page: { backgroundColor: colors.home.background },
    calendar: { backgroundColor: colors.surface },
    grabber: {
      width: 40,
      height: 4,
      alignSelf: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.grabber,
    },
    head: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    title: { ...readingTypography.heading, flex: 1, color: colors.home.ink },
    close: {
      width: 44,
      height: 44,
      marginLeft: -10,
      alignItems: 'center',
      justifyContent: 'center',
    },
    body: { flexShrink: 1 },
    footer: { paddingTop: spacing.md },
  });
