import type { ReadingEntry } from 'domain/api/content';
import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { readingCoverUrl } from './readingRepository';

type Props = { item: ReadingEntry; style: StyleProp<ViewStyle> };

/** A cover in the caller's frame, whose own colour shows while it loads and if it fails. */
export function ReadingCover({ item, style }: Props) {
  const [failed, setFailed] = useState<string>();
  const address = readingCoverUrl(item.coverUrl);
  return (
    <View style={[style, styles.frame]}>
      {address && address !== failed && (
        <Image
          recyclingKey={item.id}
          source={address}
          contentFit="cover"
          cachePolicy="memory-disk"
          accessible={Boolean(item.coverAlt)}
          accessibilityLabel={item.coverAlt}
          onError={() => setFailed(address)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
