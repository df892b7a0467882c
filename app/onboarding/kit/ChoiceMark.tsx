import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/core/icons';
import { radius } from '@/core/tokens';

type Props = { chosen: boolean; color: string; waiting: ViewStyle };

/** At the end of an answer: a check, or the circle that waits for one. */
export function ChoiceMark({ chosen, color, waiting }: Props) {
  return (
    <View style={[styles.mark, !chosen && waiting]}>
      {chosen && <Icon name="chosen" variant="filled" size={30} color={color} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The icon keeps a margin around its disc, which is as large as the circle.
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
});
