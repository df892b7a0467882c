import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useGuide } from './guideStore';
import type { TipId } from './tips';

/** Whether a screen's tip may show now: in focus, not dismissed yet, and no other tip showing. */
export function useTipSlot(id: TipId): boolean {
  const [focused, setFocused] = useState(false);
  const wanted = useGuide(({ ready, seenTips }) => ready && !seenTips.includes(id));
  const holder = useGuide(({ activeTip }) => activeTip);

  useFocusEffect(
    useCallback(() => {
      setFocused(true);
      return () => {
        setFocused(false);
        useGuide.getState().releaseTip(id);
      };
    }, [id]),
  );
  // Tried again whenever the slot changes hands.
  useEffect(() => {
    if (focused && wanted && !holder) useGuide.getState().claimTip(id);
  }, [focused, wanted, holder, id]);

  return focused && wanted && holder === id;
}
