import { View, type ViewStyle } from 'react-native';

type Props = {
  /** Side of the square that the band lies in. */
  size: number;
  /** Radii of the band. */
  inner: number;
  outer: number;
};

/**
 * A browser has to know before a touch whether it may scroll the page with it: not on this band,
 * but everywhere else.
 */
export function TouchBand({ size, inner, outer }: Props) {
  const disc = (radius: number, touchAction: string) =>
    ({
      position: 'absolute',
      top: size / 2 - radius,
      left: size / 2 - radius,
      width: 2 * radius,
      height: 2 * radius,
      borderRadius: radius,
      touchAction,
    }) as ViewStyle;
  return (
    <>
      <View aria-hidden style={disc(outer, 'none')} />
      <View aria-hidden style={disc(inner, 'pan-y')} />
    </>
  );
}
