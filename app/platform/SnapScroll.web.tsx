import { Children, type ComponentProps, type CSSProperties, useLayoutEffect, useRef } from 'react';
import type { SnapScroll as Native } from './SnapScroll';

/** A browser tells nothing of fingers and momentum: it rests once no scroll came for this long. */
const REST_MS = 100;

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

export function SnapScroll({
  height,
  offset,
  padding,
  onRest,
  children,
}: ComponentProps<typeof Native>) {
  const view = useRef<HTMLDivElement>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    if (view.current) view.current.scrollTop = offset;
    return () => clearTimeout(resting.current);
  }, [offset]);
  return (
    <div
      ref={view}
      style={{ ...frame, height }}
      onScroll={() => {
        clearTimeout(resting.current);
        resting.current = setTimeout(() => {
          if (view.current) onRest(view.current.scrollTop);
        }, REST_MS);
      }}
    >
      <div style={{ paddingTop: padding, paddingBottom: padding }}>
        {Children.map(children, (child) => (
          <div style={row}>{child}</div>
        ))}
      </div>
    </div>
  );
}
