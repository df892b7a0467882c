/*
 * Lays a search icon, a bare `TextField` and optional children in one row inside a frame. The
 * remaining props go on to the input.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { Icon } from '../icons';
import { TextField } from './TextField';

/**
 * `bare` is settled here and styling goes to `frame`, so neither may be passed for the input.
 */
type Props = Omit<ComponentProps<typeof TextField>, 'bare' | 'style'> & {
  iconSize: number;
  frame: ViewStyle;
  /** Stands at the end of the field. */
  children?: ReactNode;
};

/** What every search is made of. */
export function SearchField({ iconSize, frame, children, ...input }: Props) {
  const { muted } = useTheme().colors.home;
  return (
    <View style={[styles.frame, frame]}>
      <Icon name="search" size={iconSize} color={muted} />
      <TextField {...input} bare autoCorrect={false} enterKeyHint="search" />
      {children}
    </View>
  );
}

/**
 * `row-reverse` puts the icon at the right and the children at the left. The caller's `frame`
 * comes later and can override any of this.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    gap: spacing.sm,
    borderRadius: radius.pill,
  },
});
