import { Redirect } from 'expo-router';
import type { ReactElement } from 'react';
import { useIsCompanion } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { features } from '@/core/features';
import {
  companionRouteAllowed,
  isCompanionHomeRoute,
  onboardingRouteAllowed,
} from '@/core/navigation/screenAccess';
import { containedScreen } from './FailedPage';
import { PendingScreen } from './PendingScreen';

type Guarded = { routeName: string; children: ReactElement };

/** Every signed-in screen and every tab is drawn through this layout. */
export function partnerScreenLayout({
  route,
  children,
}: {
  route: { name: string };
  children: ReactElement;
}) {
  // The tab group as a whole passes: each of its tabs is guarded by itself.
  if (route.name === '(tabs)') return containedScreen({ children });
  const guarded = (
    <PartnerAccessBoundary routeName={route.name}>
      {isCompanionHomeRoute(route.name) ? (
        <CompanionHomeAccess>{children}</CompanionHomeAccess>
      ) : (
        <PhaseGuard routeName={route.name}>{children}</PhaseGuard>
      )}
    </PartnerAccessBoundary>
  );
  return containedScreen({ children: guarded });
}

function PartnerAccessBoundary({ routeName, children }: Guarded) {
  const companion = useIsCompanion();
  if (features.partner && companion && !companionRouteAllowed(routeName))
    return <Redirect href="/(app)/partner-home" />;
  return children;
}

function CompanionHomeAccess({ children }: { children: ReactElement }) {
  const phase = useAppStore((state) => state.phase);
  if (phase === 'boot') return null;
  if (phase === 'unauthenticated') return <Redirect href="/(auth)/login" />;
  if (phase === 'needsOnboarding') return <Redirect href="/(onboarding)" />;
  return children;
}

function PhaseGuard({ routeName, children }: Guarded) {
  const phase = useAppStore((state) => state.phase);
  if (phase === 'boot') return <PendingScreen />;
  if (phase === 'unauthenticated') return <Redirect href="/(auth)/login" />;
  if (phase === 'needsOnboarding' && !onboardingRouteAllowed(routeName))
    return <Redirect href="/(onboarding)" />;
  return children;
}
