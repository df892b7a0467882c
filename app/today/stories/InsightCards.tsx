import type { Story } from 'domain/api/content';
import { toUiDigits } from 'domain/digits';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { HScroll } from '@/core/widgets/HScroll';
import { Press } from '@/core/widgets/Press';
import { StoryImage } from './StoryImage';
import { type DayKicker, dayKicker, matchingWindow, type StoryDay } from './storyDay';

/** So much does a card grow at most, as a whole: its title has to stay on the dark part. */
const LARGEST_SCALE = 1.5;

type Props = {
  stories: Story[];
  /** Ids that she has seen. */
  seen: string[];
  day: StoryDay;
  onOpen: (story: Story, index: number) => void;
};

/** The day's stories, the first at the right. */
export function InsightCards({ stories, seen, day, onOpen }: Props) {
  return (
    <HScroll>
      {stories.map((story, index) => (
        <InsightCard
          key={story.id}
          story={story}
          read={seen.includes(story.id)}
          day={day}
          onPress={() => onOpen(story, index)}
        />
      ))}
    </HScroll>
  );
}

/** A story's own words win, also when they are none. */
function cardKicker(story: Story, day: StoryDay): DayKicker | undefined {
  if (story.kicker === null) return dayKicker(matchingWindow(story.windows, day), day);
  return story.kicker ? { text: story.kicker, estimated: false } : undefined;
}

type CardProps = { story: Story; read: boolean; day: StoryDay; onPress: () => void };

function InsightCard({ story, read, day, onPress }: CardProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { fontScale } = useWindowDimensions();
  const scale = Math.max(1, Math.min(LARGEST_SCALE, fontScale));
  const kicker = cardKicker(story, day);
  const spoken = [
    story.title,
    kicker && `${kicker.text}${kicker.estimated ? ' (تخمینی)' : ''}`,
    `${toUiDigits(story.slides.length)} بخش کوتاه`,
    read && 'خوانده‌شده',
  ];
  return (
    <Press
      label={spoken.filter(Boolean).join('، ')}
      onPress={onPress}
      style={[styles.card, { width: 124 * scale, height: 150 * scale }, read && styles.read]}
    >
      <View style={styles.tile}>
        <StoryImage story={story} size="card" style={StyleSheet.absoluteFill} />
        <LinearGradient
          pointerEvents="none"
          colors={['transparent', colors.scrim, colors.reading.cover]}
          style={styles.fade}
        />
        {kicker && (
          <View style={styles.tag}>
            <AppText
              weight="bold"
              numberOfLines={2}
              maxFontSizeMultiplier={LARGEST_SCALE}
              style={styles.kicker}
            >
              {kicker.estimated ? `${kicker.text}\u00a0· تخمینی` : kicker.text}
            </AppText>
          </View>
        )}
        <AppText
          weight="bold"
          numberOfLines={3}
          maxFontSizeMultiplier={LARGEST_SCALE}
          style={styles.title}
        >
          {story.title}
        </AppText>
      </View>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      padding: 3,
      borderWidth: 2.5,
      borderColor: colors.storyRing.unread,
      borderRadius: radius.md,
      backgroundColor: colors.home.background,
    },
    read: { borderColor: colors.storyRing.read },
    tile: {
      flex: 1,
      overflow: 'hidden',
      justifyContent: 'flex-end',
      borderRadius: radius.sm,
      backgroundColor: colors.home.surface,
    },
    fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '62%' },
    tag: {
      position: 'absolute',
      top: 6,
      right: 6,
      maxWidth: '92%',
      paddingHorizontal: 7,
      borderRadius: radius.sm,
      backgroundColor: colors.home.surface,
    },
    kicker: { fontSize: 10, lineHeight: 16, color: colors.home.ink },
    title: {
      margin: 8,
      fontSize: 13,
      lineHeight: 20,
      color: colors.reading.onCover,
      textShadowColor: colors.overlay,
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 3,
    },
  });
