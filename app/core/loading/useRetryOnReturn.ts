import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { onForegroundChange } from '@/platform/foreground';

type Props = { error: boolean; retry: () => void };

/** For what has no button to ask again: whoever comes back to the screen or the app asks anew. */
export function useRetryOnReturn({ error, retry }: Props) {
  const focused = useIsFocused();
  const returned = useEffectEvent((isBack: boolean) => {
    if (isBack && error) retry();
  });
  useEffect(() => returned(focused), [focused]);
  useEffect(() => onForegroundChange((active) => returned(active)), []);
}
