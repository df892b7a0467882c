import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { font, homeTypography, radius, spacing } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { estimatePassed } from '@/cycle/rules/predictionTexts';
import type { RingLink } from '@/cycle/rules/ringWords';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import type { dialDays } from './dialDays';
import type { DialMotion } from './useDialMotion';
import { WheelText } from './WheelText';

const LINK_HEIGHT = 44;
/** Of all that stands in the centre, as the system's usual text size draws it. */
const HEIGHT =
  homeTypography.caption.lineHeight +
  homeTypography.body.lineHeight +
  homeTypography.dial.fontSize +
  2 * homeTypography.heading.lineHeight +
  LINK_HEIGHT;
/** The part of the dial's side that lies within its ticks. */
const FREE_SHARE = 0.65;

type Props = {
  motion: DialMotion;
  days: ReturnType<typeof dialDays>;
  /** Of the selected day. */
  link: RingLink | undefined;
  /** Side of the dial. */
  size: number;
  fontScale: number;
};

/** What the day under the knob is, and what to read about it. */
export function DialCentre({ motion, days, link, size, fontScale }: Props) {
  const styles = useThemedStyles(sheet);
  const { dayIndex } = motion;
  const room = (FREE_SHARE * size) / HEIGHT;
  // Larger text grows only as far as the ring leaves it room.
  const maxScale = Math.max(1, Math.min(1.3, room));
  const headlineHeight = 2 * homeTypography.heading.lineHeight * Math.min(maxScale, fontScale);
  const text = { index: dayIndex, maxScale };
  return (
    <View pointerEvents="box-none" style={{ transform: [{ scale: Math.min(1, room) }] }}>
      <View pointerEvents="none" aria-hidden style={styles.texts}>
        <WheelText {...text} values={days.dates} style={styles.date} />
        <WheelText
          {...text}
          values={days.headings}
          fallback="خارج از محدودهٔ حلقه"
          style={styles.heading}
        />
        <WheelText {...text} values={days.values} style={styles.number} />
        <WheelText
          {...text}
          values={days.headlines}
          lines={2}
          style={[
            styles.headline,
            days.headlines.includes(estimatePassed) && styles.sentence,
            { height: headlineHeight },
          ]}
        />
      </View>
      {link && (
        <DialLink motion={motion} labels={days.linkLabels} link={link} maxScale={maxScale} />
      )}
    </View>
  );
}

type LinkProps = { motion: DialMotion; labels: string[]; link: RingLink; maxScale: number };

/** Seen only while the knob rests on the selected day, whose article it opens. */
function DialLink({ motion, labels, link, maxScale }: LinkProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { dragging, dayIndex, committedDay } = motion;
  const resting = useAnimatedStyle(() => ({
    opacity: dragging.get() || dayIndex.get() !== committedDay.get() - 1 ? 0 : 1,
  }));
  const open = () =>
    router.push({
      pathname: '/(app)/article',
      params: { id: link.articleId, title: link.title },
    });
  return (
    <Animated.View style={[styles.linkPlace, resting]}>
      <Press
        role="link"
        label={`${link.label}، باز کردن مطلب «${link.title}»`}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={open}
        style={styles.link}
      >
        <WheelText index={dayIndex} values={labels} maxScale={maxScale} style={styles.linkLabel} />
        <Icon name="readAbout" size={16} color={colors.cycleRing.link} />
      </Press>
    </Animated.View>
  );
}

const sheet = (colors: Palette) => {
  const centred = { textAlign: 'center', writingDirection: 'rtl', width: '100%' } as const;
  return StyleSheet.create({
    texts: { alignItems: 'center', alignSelf: 'stretch' },
    date: {
      ...centred,
      ...homeTypography.caption,
      fontFamily: font.medium,
      color: colors.home.muted,
    },
    heading: {
      ...centred,
      ...homeTypography.body,
      fontFamily: font.medium,
      color: colors.home.ink,
    },
    number: {
      ...centred,
      writingDirection: 'ltr',
      fontFamily: font.bold,
      fontSize: homeTypography.dial.fontSize,
      lineHeight: homeTypography.dial.fontSize,
      // Its digits stand at the top of their line.
      marginTop: spacing.xs,
      marginBottom: -spacing.xs,
      color: colors.home.ink,
    },
    headline: {
      ...centred,
      ...homeTypography.heading,
      fontFamily: font.bold,
      color: colors.home.ink,
    },
    /** Two lines of it fit between the ticks, also on a small phone. */
    sentence: homeTypography.body,
    // Its corners stay off the ring, where a touch picks a day.
    linkPlace: { width: '70%', alignSelf: 'center' },
    link: {
      minHeight: LINK_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    linkLabel: {
      ...centred,
      ...homeTypography.body,
      fontFamily: font.semibold,
      color: colors.cycleRing.link,
    },
  });
};
