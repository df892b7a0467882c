import { Suspense } from 'react';
import { useLaunchComplete } from '@/core/navigation/launch';
import { useSpotlight } from '@/guide/spotlight';
import { useOverlayOpen } from '@/platform/overlay';
import { useLockShown } from '@/settings/lock/AppLockGate';
import { later } from './later';

const SpotlightStep = later(({ help }) => help.SpotlightStep);

/** Draws the running tour's step over all signed-in screens, once they can be seen and touched. */
export function SpotlightHost() {
  const view = useSpotlight((state) => state.view);
  const launched = useLaunchComplete();
  const covered = useOverlayOpen();
  const locked = useLockShown();
  if (!view || !launched || covered || locked) return null;
  return (
    <Suspense fallback={null}>
      <SpotlightStep key={view.key} view={view} />
    </Suspense>
  );
}
