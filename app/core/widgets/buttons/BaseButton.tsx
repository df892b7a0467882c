import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { spacing, type TextWeight } from '@/core/design/tokens';
import { AppText } from '../AppText';
import { Press } from '../Press';

/** What every button with words on it takes. */
export type ButtonProps = {
  label: string;
  /** What the screen reader says where the label alone says too little. */
  spoken?: string;
  onPress: () => void;
  disabled?: boolean;
  /** A spinner stands in place of the label, and nothing can be pressed. */
  busy?: boolean;
  /** Stands to the right of the label. */
  icon?: ReactNode;
};

type Look = Pick<ComponentProps<typeof Press>, 'style' | 'pressedStyle' | 'offStyle'> & {
  /** The colour of the label, and of the spinner where that has none of its own. */
  ink: string;
  spinner?: string;
  weight?: TextWeight;
  labelStyle: StyleProp<TextStyle>;
  /** Lies beneath the label. */
  children?: ReactNode;
};

/** What the buttons beside this file are made of: each of them gives it a look. */
export function BaseButton({
  label,
  spoken = label,
  busy = false,
  icon,
  ink,
  spinner = ink,
  weight = 'semibold',
  style,
  labelStyle,
  children,
  ...press
}: ButtonProps & Look) {
  return (
    <Press label={spoken} busy={busy} style={[styles.button, style]} {...press}>
      {children}
      {busy ? (
        <ActivityIndicator color={spinner} />
      ) : (
        <>
          {icon}
          <AppText weight={weight} style={[styles.label, labelStyle, { color: ink }]}>
            {label}
          </AppText>
        </>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
