import { type HelpScreen, helpScreens } from 'domain/help';
import { router } from 'expo-router';
import { useIsCompanion } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { features } from '@/core/features';
import { companionRouteAllowed, onboardingRouteAllowed } from '@/core/navigation/screenAccess';

export const openHelpArticle = (id: string) =>
  router.push({ pathname: '/(app)/help-article', params: { id } });

/** Whether a screen opens now, and doesn't send a companion home or her back to her setup. */
export function useMayOpen(): (screen: HelpScreen) => boolean {
  const isCompanion = useIsCompanion();
  const inSetup = useAppStore(({ phase }) => phase === 'needsOnboarding');
  return (screen) => {
    const name = helpScreens[screen]?.split('/').at(-1);
    return (
      name !== undefined &&
      (!isCompanion || companionRouteAllowed(name)) &&
      (!inSetup || onboardingRouteAllowed(name))
    );
  };
}

/** Whether she can ask the assistant; a companion can't, nor can she during her setup. */
export function useMayAsk(): boolean {
  const mayOpen = useMayOpen();
  return features.assistant && mayOpen('messages');
}
