import type { Story } from 'domain/api/content';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/core/theme';
import { readingCoverUrl, storyImageUrl } from '@/library/readingRepository';
import { Picture } from '@/platform/Picture';
import { storyTint } from './storyRanking';

type Size = 'card' | 'full';

/** The cover of the story's article, else its first picture. */
function pictureAddress({ articleId, slides }: Story, size: Size): string | undefined {
  if (articleId) return readingCoverUrl(`/v1/content/covers/${articleId}?size=${size}`);
  return storyImageUrl(slides.find(({ image }) => image)?.image);
}

type Props = { story: Story; size: Size; style: StyleProp<ViewStyle> };

/** A story's picture over its own tint, which stays when the picture can't be had. */
export function StoryImage({ story, size, style }: Props) {
  const { content } = useTheme().colors;
  const [failed, setFailed] = useState<string>();
  const address = pictureAddress(story, size);
  return (
    <View
      pointerEvents="none"
      style={[styles.frame, { backgroundColor: content[storyTint(story)][0] }, style]}
    >
      {address && address !== failed && (
        <Picture
          key={`${story.id}-${size}`}
          source={address}
          // A tall picture has its words at the top, where a card would cut through them.
          position={size === 'card' ? 'bottom' : 'center'}
          transition={180}
          onError={() => setFailed(address)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
