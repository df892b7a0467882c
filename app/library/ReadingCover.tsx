import type { CoverQuery, ReadingEntry } from 'domain/api/content';
import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingCoverUrl } from './readingRepository';

type Props = { item: ReadingEntry; style: StyleProp<ViewStyle>; size?: CoverQuery['size'] };

/** A cover in the caller's frame; without one, or when it can't be had, a book stands there. */
export function ReadingCover({ item, style, size = 'full' }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [failed, setFailed] = useState<string>();
  const address = readingCoverUrl(item.coverUrl, size);
  return (
    <View style={[styles.frame, style]}>
      {address && address !== failed ? (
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
      ) : (
        <Icon name="readAbout" variant="twotone" color={colors.home.lilacInk} />
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    frame: {
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.home.lilacSoft,
    },
  });
