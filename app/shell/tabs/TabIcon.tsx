import { StyleSheet, View } from 'react-native';
import { Icon, type ToggleIcon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius } from '@/core/tokens';

type Props = { icon: ToggleIcon; color: string; focused: boolean; badge?: boolean };

export function TabIcon({ icon, color, focused, badge }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.box}>
      <Icon name={icon} variant={focused ? 'filled' : 'outline'} size={24} color={color} />
      {badge && <View style={styles.badge} />}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
    badge: {
      position: 'absolute',
      top: -1,
      right: -1,
      width: 9,
      height: 9,
      borderRadius: radius.pill,
      backgroundColor: colors.brand,
    },
  });
