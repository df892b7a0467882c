import { type HelpScreen, helpScreens } from 'domain/help';
import { router } from 'expo-router';
import { companionRouteAllowed } from '@/shell/screenAccess';

export const openHelpArticle = (id: string) =>
  router.push({ pathname: '/(app)/help-article', params: { id } });

/** Whether a companion's account gets to the screen, and is not sent back to its home. */
export const companionMayOpen = (screen: HelpScreen): boolean =>
  companionRouteAllowed(helpScreens[screen].split('/').at(-1) ?? '');

/** Switches to a tab, and lays any other screen on top. */
export function openHelpScreen(screen: HelpScreen) {
  const route = helpScreens[screen];
  if (route.startsWith('/(app)/(tabs)/')) router.dismissTo(route);
  else router.push(route);
}
