import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from '../design/theme';
import { radius, readingTypography } from '../design/tokens';

/** Marks an item of a list; stands halfway up its first line, however large she reads. */
export function BodyDot() {
  const { colors } = useTheme();
  const { fontScale } = useWindowDimensions();
  const firstLine = { height: readingTypography.body.lineHeight * fontScale };
  return (
    <View style={[styles.mark, firstLine]}>
      <View style={[styles.dot, { backgroundColor: colors.home.accent }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { justifyContent: 'center' },
  dot: { width: 6, height: 6, borderRadius: radius.pill },
});
