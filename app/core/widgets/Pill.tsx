import { StyleSheet, View } from 'react-native';
import { homeTypography, radius, spacing } from '../design/tokens';
import { AppText } from './AppText';

type Props = {
  label: string;
  color: string;
  background: string;
  size?: 'caption' | 'tiny';
};

/** A word or two that say how something stands. */
export function Pill({ label, color, background, size = 'caption' }: Props) {
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      <AppText
        weight="semibold"
        numberOfLines={1}
        style={[styles.label, homeTypography[size], { color }]}
      >
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  label: { textAlign: 'center' },
});
