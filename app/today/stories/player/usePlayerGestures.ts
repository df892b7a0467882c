import { Gesture } from '@/platform/gestures';
import { scheduleOnRN, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';

const dismissDistance = 110;
const dismissVelocity = 900;
const swipeDistance = 70;
const swipeVelocity = 600;
const swipeUpDistance = 70;
const back = { duration: 180 };

type Handlers = {
  /** Opens the slide's link, where it has one. */
  onOpen?: () => void;
  onClose: () => void;
  onNextStory: () => void;
  onPreviousStory: () => void;
};

/**
 * Down closes, up opens the link, sideways changes the story. A finger that the system takes for a
 * gesture of its own, such as the way home, has let go of nothing here.
 */
export function usePlayerGestures(handlers: Handlers) {
  const { onOpen, onClose, onNextStory, onPreviousStory } = handlers;
  const drag = useSharedValue(0);
  const shift = useSharedValue(0);
  const upperLimit = onOpen ? -140 : -24;

  const vertical = Gesture.Pan()
    .activeOffsetY([-30, 18])
    .failOffsetX([-24, 24])
    .onUpdate(({ translationY }) => drag.set(Math.max(upperLimit, translationY)))
    .onEnd(({ velocityY }, released) => {
      if (released && (drag.get() > dismissDistance || velocityY > dismissVelocity)) {
        scheduleOnRN(onClose);
        return;
      }
      const opens = released && (drag.get() < -swipeUpDistance || velocityY < -dismissVelocity);
      drag.set(
        withTiming(0, back, () => {
          'worklet';
          if (opens && onOpen) scheduleOnRN(onOpen);
        }),
      );
    });

  const sideways = Gesture.Pan()
    .activeOffsetX([-18, 18])
    .failOffsetY([-24, 24])
    .onUpdate(({ translationX }) => shift.set(translationX))
    .onEnd(({ velocityX }, released) => {
      const forward = shift.get() < -swipeDistance || velocityX < -swipeVelocity;
      const backward = shift.get() > swipeDistance || velocityX > swipeVelocity;
      shift.set(withTiming(0, back));
      if (!released) return;
      if (forward) scheduleOnRN(onNextStory);
      else if (backward) scheduleOnRN(onPreviousStory);
    });

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateY: drag.get() }, { translateX: 0.35 * shift.get() }],
  }));
  return { gesture: Gesture.Exclusive(vertical, sideways), moved };
}
