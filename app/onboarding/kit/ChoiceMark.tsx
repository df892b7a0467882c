import { StyleSheet, View } from 'react-native';
import { Icon } from '@/core/icons';
import { useTheme } from '@/core/theme';
import { radius } from '@/core/tokens';

type Props = { chosen: boolean; color: string };

/** At the end of an answer: a check, or the circle that waits for one. */
export function ChoiceMark({ chosen, color }: Props) {
  const { control } = useTheme().colors.home;
  if (chosen) return <Icon name="chosen" variant="filled" size={24} color={color} />;
  return <View style={[styles.circle, { borderColor: control }]} />;
}

const styles = StyleSheet.create({
  circle: { width: 24, height: 24, borderWidth: 1.5, borderRadius: radius.pill },
});
