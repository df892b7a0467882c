import { useIsFocused } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useGuide } from './guideStore';
import type { TipId } from './tips';

/**
 * Whether a screen's tip may show now: the screen is in focus and free for it, the tip not dismissed yet,
 * and no other one showing.
 */
export function useTipSlot(id: TipId, free = true): boolean {
  const focused = useIsFocused() && free;
  const wanted = useGuide(({ ready, seenTips }) => ready && !seenTips.includes(id));
  const holder = useGuide(({ activeTip }) => activeTip);

  // Both before the screen is painted, or what stands below the tip would jump.
  useLayoutEffect(() => {
    if (focused) return () => useGuide.getState().releaseTip(id);
  }, [focused, id]);
  // Tried again whenever the slot changes hands.
  useLayoutEffect(() => {
    if (focused && wanted && !holder) useGuide.getState().claimTip(id);
  }, [focused, wanted, holder, id]);

  return focused && wanted && holder === id;
}
