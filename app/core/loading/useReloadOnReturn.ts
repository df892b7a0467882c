import { useEffect } from 'react';
import { onForegroundChange } from '@/platform/foreground';

/** She may come back from another phone, on which she changed what this screen shows. */
export const useReloadOnReturn = (reload: () => void) =>
  useEffect(() => onForegroundChange((active) => active && reload()), [reload]);
