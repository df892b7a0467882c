import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Animated, useAnimatedProps } from '@/platform/motion';
import { fromTheRight } from '@/platform/readingOrder';
import type { WheelTextProps } from './wheelTextProps';

const AnimatedInput = Animated.createAnimatedComponent(TextInput);

/**
 * Shows the text at an index that moves on the display thread. An input is the one text widget
 * whose content that thread can set.
 */
export function WheelText(props: WheelTextProps) {
  const { index, values, style, fallback = '', lines = 1, maxScale = 1.3 } = props;
  const texts = values.map(fromTheRight);
  const text = useAnimatedProps(() => {
    const at = index.get();
    const shown = at >= 0 ? (texts[at] ?? fallback) : fallback;
    return { text: shown, defaultValue: shown } as TextInputProps;
  });
  return (
    <AnimatedInput
      animatedProps={text}
      editable={false}
      caretHidden
      showSoftInputOnFocus={false}
      pointerEvents="none"
      underlineColorAndroid="transparent"
      scrollEnabled={false}
      accessible={false}
      importantForAccessibility="no"
      multiline={lines > 1}
      numberOfLines={lines}
      maxFontSizeMultiplier={maxScale}
      style={[styles.plain, lines > 1 && styles.fromTop, style]}
    />
  );
}

const styles = StyleSheet.create({
  plain: { padding: 0, includeFontPadding: false, textAlignVertical: 'center' },
  fromTop: { textAlignVertical: 'top' },
});
