import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { readingTypography, type TextWeight } from '@/core/design/tokens';
import { BaseButton, type ButtonProps } from './BaseButton';

type Props = ButtonProps & { weight?: TextWeight; style?: StyleProp<ViewStyle> };

/** A way on that stands back behind the buttons: underlined words, as high as a finger needs. */
export function UnderlinedLink({ weight = 'regular', style, ...button }: Props) {
  const { home } = useTheme().colors;
  return (
    <BaseButton
      {...button}
      ink={home.ink}
      weight={weight}
      style={[styles.link, style]}
      labelStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44 },
  label: { ...readingTypography.caption, textDecorationLine: 'underline' },
});
