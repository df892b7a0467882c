/*
 * Draws one tab's icon in a fixed 24-point box, filled while the tab is focused and outlined
 * otherwise, with an optional brand-coloured dot over its corner.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon, type ToggleIcon } from '@/core/widgets/icons';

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

/**
 * The dot is positioned absolutely, so it takes no part in centring the icon and may stick out one
 * point past the box.
 */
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
