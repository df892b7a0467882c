/*
 * Draws one tab as a pressable capsule that widens and takes on a tint while focused. A change of
 * `focused` sends the shared value `progress` towards 0 or 1, and both animated styles read it, so
 * width and tint move together. The label and the icon's colour follow `focused` directly and
 * switch at once.
 */
import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useReducedMotion } from '@/platform/reducedMotion';

type Props = {
  descriptor: BottomTabBarProps['descriptors'][string];
  focused: boolean;
  onPress: () => void;
  onLongPress: () => void;
};

/**
 * What a focused tab gains in flexGrow. As flexBasis is 0, widths go by flexGrow alone: beside
 * five resting tabs at 1 each, a focused one at 1 + 1.3 = 2.3 gets 2.3 of 7.3 shares, about 32
 * percent of the row.
 */
const GROWTH = 1.3;

export function TabItem({ descriptor, focused, onPress, onLongPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const reduced = useReducedMotion();
  // Starts at its end value, so a tab that mounts focused is wide from the first frame instead of
  // growing into place.
  const progress = useSharedValue(focused ? 1 : 0);
  useEffect(() => {
    const target = focused ? 1 : 0;
    // With reduced motion the value jumps to its target without any frames between.
    progress.set(reduced ? target : withTiming(target, { duration: 190 }));
  }, [focused, reduced, progress]);
  const slot = useAnimatedStyle(() => ({ flexGrow: 1 + GROWTH * progress.get() }));
  const tint = useAnimatedStyle(() => ({ opacity: progress.get() }));

  const { options, route } = descriptor;
  // The route's name stands in for a missing title. The result is also the label of the control,
  // unless the options bring one of their own.
  const title = options.title ?? route.name;
  const color = focused ? colors.home.accent : colors.home.muted;
  return (
    <Animated.View style={[styles.slot, slot]}>
      <Choice
        role="tab"
        label={options.tabBarAccessibilityLabel ?? title}
        chosen={focused}
        testID={options.tabBarButtonTestID}
        onPress={onPress}
        onLongPress={onLongPress}
        hitSlop={{ top: 6, bottom: 6 }}
        style={styles.capsule}
      >
        <Animated.View pointerEvents="none" style={[styles.tint, tint]} />
        {options.tabBarIcon?.({ focused, color, size: 24 })}
        {focused && (
          <AppText weight="semibold" numberOfLines={1} style={styles.label}>
            {title}
          </AppText>
        )}
      </Choice>
    </Animated.View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    slot: { flexBasis: 0, height: 56, justifyContent: 'center' },
    capsule: {
      height: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      borderRadius: radius.md,
      overflow: 'hidden',
    },
    tint: {
      ...StyleSheet.absoluteFill,
      borderRadius: radius.md,
      backgroundColor: colors.home.accentSoft,
    },
    label: { ...homeTypography.caption, color: colors.home.accent, flexShrink: 1 },
  });
