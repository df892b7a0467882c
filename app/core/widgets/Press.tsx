import { NavigationContext } from 'expo-router/react-navigation';
import { type ReactNode, use } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

type Props = Omit<PressableProps, 'style' | 'onPress' | 'disabled' | 'children'> & {
  /** What the screen reader says; without it, the texts inside speak for themselves. */
  label?: string;
  onPress: () => void;
  disabled?: boolean;
  /** Something she started here is still running; it can't be pressed again meanwhile. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  /** How it looks under a finger. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** How it looks while it can't be pressed. */
  offStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Whatever she can press to do one thing. */
export function Press({
  label,
  onPress,
  disabled = false,
  busy = false,
  style,
  pressedStyle = styles.pressed,
  offStyle,
  ...rest
}: Props) {
  const off = disabled || busy;
  const screen = use(NavigationContext);
  /** The next screen takes a moment to arrive: a second press on this one would open it twice. */
  const press = () => {
    if (screen?.isFocused() !== false) onPress();
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={off}
      aria-busy={busy}
      disabled={off}
      onPress={press}
      style={({ pressed }) => [style, pressed && pressedStyle, off && offStyle]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
