import { Children, type ComponentProps, type CSSProperties, useLayoutEffect, useRef } from 'react';
import type { ViewProps } from 'react-native';
import type { SnapScroll as Native } from './SnapScroll';

const frame: CSSProperties = {
  overflowY: 'auto',
  scrollSnapType: 'y mandatory',
  scrollbarWidth: 'none',
  overscrollBehavior: 'contain',
  boxSizing: 'border-box',
};

const row: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  scrollSnapAlign: 'center',
};

/** Older Safari never tells that a scroll has ended: there, a pause of this length does. */
const PAUSE_MS = 150;

/** The Tab key stops at the scroll, which the arrow keys move, and not at every row of it. */
export const snapRowProps: ViewProps = { tabIndex: -1 };

export function SnapScroll({
  height,
  offset,
  padding,
  onTurn,
  onRest,
  children,
}: ComponentProps<typeof Native>) {
  const view = useRef<HTMLDivElement>(null);
  const pause = useRef(0);
  useLayoutEffect(() => {
    if (view.current) view.current.scrollTop = offset;
  }, [offset]);
  return (
    <div
      ref={view}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll it
      tabIndex={0}
      style={{ ...frame, height }}
      onScroll={({ currentTarget }) => {
        onTurn();
        if ('onscrollend' in window) return;
        clearTimeout(pause.current);
        pause.current = Number(setTimeout(() => onRest(currentTarget.scrollTop), PAUSE_MS));
      }}
      onScrollEnd={({ currentTarget }) => onRest(currentTarget.scrollTop)}
    >
      <div style={{ paddingTop: padding, paddingBottom: padding }}>
        {Children.map(children, (child) => (
          <div style={row}>{child}</div>
        ))}
      </div>
    </div>
  );
}
