import { StyleSheet, View, type ViewStyle } from 'react-native';
import { radius } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';

type Props = { chosen: boolean; color: string; waiting: ViewStyle };

/** At the end of an answer: a check, or the circle that waits for one. */
export function ChoiceMark({ chosen, color, waiting }: Props) {
  return (
    <View style={[styles.mark, !chosen && waiting]}>
      {chosen && (
        <View style={styles.check}>
          <Icon name="chosen" variant="filled" size={30} color={color} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: 24, height: 24, borderRadius: radius.pill },
  /** The icon keeps a margin around its disc, which is as large as the circle. */
  check: { margin: -3 },
});
