import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/core/design/theme';
import { announce } from '@/platform/announce';
import { onBackPress } from '@/platform/backPress';
import { Path, Svg } from '@/platform/drawing';
import { Animated } from '@/platform/motion';
import { placeBubble } from './placeBubble';
import { SpotlightBubble } from './SpotlightBubble';
import type { Rect, SpotlightView } from './spotlight';

const MARGIN = 8;
const CORNER = 20;
/** Until the bubble has been measured. */
const USUAL_HEIGHT = 170;

/** One step of a tour: light on what it speaks of, and its bubble. */
export function SpotlightStep({ view }: { view: SpotlightView }) {
  const { title, body, onClose } = view;
  const insets = useSafeAreaInsets();
  const layer = useRef<View>(null);
  const [frame, setFrame] = useState<Rect>();
  const [height, setHeight] = useState(USUAL_HEIGHT);
  useEffect(() => announce(`${title}. ${body}`), [title, body]);
  useEffect(
    () =>
      onBackPress(() => {
        onClose();
        return true;
      }),
    [onClose],
  );

  const hole = frame && holeIn(frame, view.rect);
  return (
    <View
      ref={layer}
      collapsable={false}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
      onLayout={() =>
        layer.current?.measureInWindow((x, y, width, height) => setFrame({ x, y, width, height }))
      }
    >
      {hole && frame.width > 0 && (
        <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, fadeIn]}>
          <Dimming frame={frame} hole={hole} circle={view.circle} />
          <TouchBlocks hole={hole} />
          <SpotlightBubble
            view={view}
            {...placeBubble(hole, frame, insets, height)}
            width={frame.width}
            pointsAt={hole.x + hole.width / 2}
            onHeight={setHeight}
          />
        </Animated.View>
      )}
    </View>
  );
}

const holeIn = (frame: Rect, { x, y, width, height }: Rect): Rect => ({
  x: x - frame.x - MARGIN,
  y: y - frame.y - MARGIN,
  width: width + 2 * MARGIN,
  height: height + 2 * MARGIN,
});

function Dimming({ frame, hole, circle }: { frame: Rect; hole: Rect; circle: boolean }) {
  const { colors } = useTheme();
  const { x, y, width, height } = hole;
  const wanted = circle ? Math.max(width, height) / 2 : CORNER;
  const r = Math.min(wanted, width / 2, height / 2);
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  const around = `M0 0H${frame.width}V${frame.height}H0Z`;
  const cut = [
    `M${x + r} ${y}h${width - 2 * r}${corner(r, r)}`,
    `v${height - 2 * r}${corner(-r, r)}`,
    `h${2 * r - width}${corner(-r, -r)}`,
    `v${2 * r - height}${corner(r, -r)}Z`,
  ].join('');
  return (
    <Svg
      width={frame.width}
      height={frame.height}
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
    >
      <Path d={around + cut} fill={colors.scrim} fillRule="evenodd" />
    </Svg>
  );
}

/** Only what the light falls on can be touched. */
function TouchBlocks({ hole }: { hole: Rect }) {
  const { x, y, width, height } = hole;
  const beside = { top: y, height };
  return (
    <>
      <View style={[styles.block, { top: 0, left: 0, right: 0, height: Math.max(0, y) }]} />
      <View style={[styles.block, { top: y + height, left: 0, right: 0, bottom: 0 }]} />
      <View style={[styles.block, beside, { left: 0, width: Math.max(0, x) }]} />
      <View style={[styles.block, beside, { left: x + width, right: 0 }]} />
    </>
  );
}

const fadeIn = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 180,
} as const;

const styles = StyleSheet.create({
  // On Android, gestures reach through a view that has no background at all.
  block: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.01)' },
});
