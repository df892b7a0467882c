import { type HelpScreen, helpScreens } from 'domain/help';
import { router } from 'expo-router';

export const openHelpArticle = (id: string) =>
  router.push({ pathname: '/(app)/help-article', params: { id } });

/** Switches to a tab, and lays any other screen on top. */
export function openHelpScreen(screen: HelpScreen) {
  const route = helpScreens[screen];
  if (route.startsWith('/(app)/(tabs)/')) router.navigate(route);
  else router.push(route);
}
