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

/** The Tab key stops at the scroll, which the arrow keys move, and not at every row of it. */
export const snapRowProps: ViewProps = { tabIndex: -1 };

export function SnapScroll({
  height,
  offset,
  padding,
  onRest,
  children,
}: ComponentProps<typeof Native>) {
  const view = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (view.current) view.current.scrollTop = offset;
  }, [offset]);
  return (
    <div
      ref={view}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll it
      tabIndex={0}
      style={{ ...frame, height }}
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
