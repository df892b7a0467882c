import type { Story } from 'domain/api/content';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { readingCoverUrl, storyImageUrl } from '@/library/readingRepository';
import { Picture } from '@/platform/Picture';
import { storyTint } from './storyRanking';

type Size = 'card' | 'full';

/** The cover of the story's article, else its first picture; the first that can be had is shown. */
export function pictureAddresses({ articleId, slides }: Story, size: Size): string[] {
  // The card's own is on the phone already when the whole one can't be fetched.
  const sizes = size === 'full' ? ['full', 'card'] : ['card'];
  const addresses = articleId
    ? sizes.map((each) => readingCoverUrl(`/v1/content/covers/${articleId}?size=${each}`))
    : [storyImageUrl(slides.find(({ image }) => image)?.image)];
  return addresses.filter((address) => address !== undefined);
}

type Props = { story: Story; size: Size; style: StyleProp<ViewStyle> };

/** A story's picture over its own tint, which stays when the picture can't be had. */
export function StoryImage({ story, size, style }: Props) {
  const { content } = useTheme().colors;
  const [failed, setFailed] = useState<string[]>([]);
  const address = pictureAddresses(story, size).find((each) => !failed.includes(each));
  return (
    <View
      pointerEvents="none"
      style={[styles.frame, { backgroundColor: content[storyTint(story)][0] }, style]}
    >
      {address && (
        <Picture
          key={address}
          source={address}
          // A tall picture has its words at the top, where a card would cut through them.
          position={size === 'card' ? 'bottom' : 'center'}
          transition={180}
          onError={() => setFailed([...failed, address])}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
