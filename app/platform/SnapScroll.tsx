import { type ReactNode, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ViewProps,
} from 'react-native';

type Props = {
  height: number;
  /** Every position at which it may rest is a multiple of this. */
  interval: number;
  /** Where it stands; a new value moves it at once. */
  offset: number;
  /** Room above the first child and below the last. */
  padding: number;
  /** It begins to turn. */
  onTurn: () => void;
  onRest: (offset: number) => void;
  children: ReactNode;
};

/** For whatever can be pressed in a row. */
export const snapRowProps: ViewProps = {};

/** A vertical scroll that always comes to rest on a whole row, and says so only then. */
export function SnapScroll({ height, interval, offset, padding, onTurn, onRest, children }: Props) {
  const view = useRef<ScrollView>(null);
  useEffect(() => view.current?.scrollTo({ y: offset, animated: false }), [offset]);
  const rest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onRest(nativeEvent.contentOffset.y);
  return (
    <ScrollView
      ref={view}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={interval}
      contentOffset={{ x: 0, y: offset }}
      style={{ height }}
      contentContainerStyle={{ paddingVertical: padding }}
      onScrollBeginDrag={onTurn}
      onMomentumScrollEnd={rest}
      onScrollEndDrag={(event) => {
        // A finger that lifts with speed is followed by momentum, which ends by itself.
        if (!event.nativeEvent.velocity?.y) rest(event);
      }}
    >
      {children}
    </ScrollView>
  );
}
