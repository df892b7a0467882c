import { cloneElement, type PointerEvent, type ReactElement, useRef } from 'react';

export { View as GestureHandlerRootView } from 'react-native';

/** How fast a finger is tells its way in so many milliseconds. */
const RECENT_MS = 100;

type Range = [number, number];
type Place = { x: number; y: number };
type Moment = Place & {
  translationX: number;
  translationY: number;
  velocityX: number;
  velocityY: number;
};
type Claim = { activate: () => void; fail: () => void };
type Settings = {
  activeOffsetX?: Range;
  activeOffsetY?: Range;
  failOffsetX?: Range;
  failOffsetY?: Range;
  onTouchesDown?: (event: { numberOfTouches: number; allTouches: Place[] }, claim: Claim) => void;
  onUpdate?: (moment: Moment) => void;
  onEnd?: (moment: Moment, success: boolean) => void;
  onFinalize?: (moment: Moment, success: boolean) => void;
  // Only phones have to be told: here one finger counts, and there is one thread.
  manualActivation?: boolean;
  maxPointers?: number;
  runOnJS?: boolean;
};

/** Takes its settings one after the other, as on phones. */
type Follower = { isTap: boolean; settings: Settings } & {
  [Name in keyof Settings]-?: (value: Settings[Name]) => Follower;
};

const names: (keyof Settings)[] = [
  'activeOffsetX',
  'activeOffsetY',
  'failOffsetX',
  'failOffsetY',
  'onTouchesDown',
  'onUpdate',
  'onEnd',
  'onFinalize',
  'manualActivation',
  'maxPointers',
  'runOnJS',
];

function follower(isTap: boolean): Follower {
  const settings: Settings = {};
  const setters = names.map((name) => {
    const set = (value: unknown) => {
      Object.assign(settings, { [name]: value });
      return self;
    };
    return [name, set];
  });
  const self: Follower = { isTap, settings, ...Object.fromEntries(setters) };
  return self;
}

const firstOf = (...gestures: Follower[]) => gestures;

export const Gesture = {
  Pan: () => follower(false),
  Tap: () => follower(true),
  Race: firstOf,
  Exclusive: firstOf,
};

/** Where a finger was on the page, and when. */
type Trace = Place & { time: number };
type Touch = {
  /** The view's corner on the page. */
  corner: Place;
  /** Where it began, and from then on where a gesture took it. */
  start: Place;
  /** Never empty; the latest comes last. */
  traces: Trace[];
  /** Which gesture took it, in the order they are given. */
  taken?: number;
};

const traceOf = (event: PointerEvent): Trace => ({
  x: event.clientX,
  y: event.clientY,
  time: event.timeStamp,
});

function follow(touch: Touch, event: PointerEvent) {
  const latest = traceOf(event);
  touch.traces = touch.traces.filter(({ time }) => latest.time - time < RECENT_MS);
  touch.traces.push(latest);
}

function momentOf({ corner, start, traces }: Touch): Moment {
  const [first, last] = [traces[0], traces.at(-1)] as [Trace, Trace];
  const seconds = Math.max(1, last.time - first.time) / 1000;
  return {
    x: last.x - corner.x,
    y: last.y - corner.y,
    translationX: last.x - start.x,
    translationY: last.y - start.y,
    velocityX: (last.x - first.x) / seconds,
    velocityY: (last.y - first.y) / seconds,
  };
}

const isOutside = (way: number, range?: Range) =>
  range !== undefined && (way < range[0] || way > range[1]);

function takes({ settings }: Follower, { translationX, translationY }: Moment) {
  const { activeOffsetX, activeOffsetY, failOffsetX, failOffsetY } = settings;
  if (isOutside(translationX, failOffsetX) || isOutside(translationY, failOffsetY)) return false;
  return isOutside(translationX, activeOffsetX) || isOutside(translationY, activeOffsetY);
}

/** Or the browser takes a quick drag for a scroll that runs on, and misses the next tap. */
const keepFromScrolling = (event: Event) => event.preventDefault();

type Props = {
  gesture: Follower | Follower[];
  /** How the browser may move the page with the same touch. */
  touchAction?: string;
  children: ReactElement<{ style?: unknown }>;
};

/** Follows the first finger, or the mouse, on the view within. */
export function GestureDetector({ gesture, touchAction = 'none', children }: Props) {
  const held = useRef<Touch>(undefined);
  const gestures = [gesture].flat();

  const take = (touch: Touch, index: number, event: PointerEvent) => {
    touch.taken = index;
    touch.start = traceOf(event);
    // A mouse that is let go now presses nothing beneath.
    event.currentTarget.setPointerCapture(event.pointerId);
    event.currentTarget.addEventListener('touchmove', keepFromScrolling, { passive: false });
  };

  const begin = (event: PointerEvent) => {
    // A second finger calls off what the first one began, as on phones.
    if (!event.isPrimary) return finish(event, false);
    if (event.button !== 0) return;
    const start = traceOf(event);
    const corner = event.currentTarget.getBoundingClientRect();
    const touch: Touch = { corner, start, traces: [start] };
    held.current = touch;
    const down = { numberOfTouches: 1, allTouches: [momentOf(touch)] };
    gestures.forEach(({ settings }, index) => {
      settings.onTouchesDown?.(down, { activate: () => take(touch, index, event), fail: () => {} });
    });
  };

  const move = (event: PointerEvent) => {
    const touch = held.current;
    // A mouse without a button down was let go elsewhere.
    if (!touch || !event.isPrimary || event.buttons === 0) return;
    follow(touch, event);
    const taker = touch.taken ?? gestures.findIndex((one) => takes(one, momentOf(touch)));
    if (taker < 0) return;
    if (touch.taken === undefined) take(touch, taker, event);
    gestures[taker]?.settings.onUpdate?.(momentOf(touch));
  };

  const finish = (event: PointerEvent, success: boolean) => {
    const touch = held.current;
    if (!touch) return;
    held.current = undefined;
    event.currentTarget.removeEventListener('touchmove', keepFromScrolling);
    // A touch that is called off ends where it was last seen.
    if (success) follow(touch, event);
    const taker = touch.taken ?? gestures.findIndex(({ isTap }) => isTap && success);
    gestures[taker]?.settings.onEnd?.(momentOf(touch), success);
    gestures[taker]?.settings.onFinalize?.(momentOf(touch), success);
  };

  const end = (event: PointerEvent) => {
    if (event.isPrimary) finish(event, event.type === 'pointerup');
  };

  return cloneElement(children, {
    style: [children.props.style, { touchAction, userSelect: 'none' }],
    onPointerDown: begin,
    onPointerMove: move,
    onPointerUp: end,
    onPointerCancel: end,
  } as object);
}
