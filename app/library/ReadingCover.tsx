import type { CoverQuery, ReadingEntry } from 'domain/api/content';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { Picture } from '@/platform/Picture';
import { readingCoverUrl } from './readingRepository';
import { standInCover } from './standInCover';

type Props = { item: ReadingEntry; style: StyleProp<ViewStyle>; size?: CoverQuery['size'] };

/** A cover in the caller's frame; another picture stands in for one that can't be had. */
export function ReadingCover({ item, style, size = 'full' }: Props) {
  const styles = useThemedStyles(sheet);
  const [failed, setFailed] = useState<string>();
  const address = readingCoverUrl(item.coverUrl, size);
  const shown = address && address !== failed ? address : standInCover(item);
  return (
    <View style={[styles.frame, style]}>
      <Picture
        key={item.id}
        source={shown}
        // A small one stands beside its title, which says enough.
        label={(size === 'full' && shown === address && item.coverAlt) || undefined}
        onError={() => setFailed(address)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    frame: { overflow: 'hidden', backgroundColor: colors.home.lilacSoft },
  });
