import { type Href, router } from 'expo-router';
import { holdsUnsavedWork } from '@/platform/unsavedWork';
import { confirmLeaving } from './confirmLeaving';

/** Back to a screen that lies beneath, in place of this one where nothing does. */
export const returnTo = (href: Href) =>
  router.canDismiss() ? router.dismissTo(href) : router.replace(href);

/**
 * Switches to a tab, and lays any other screen on top. What lies over the tabs is gone then: a form
 * among it is asked about first.
 */
export async function openScreen(href: Href) {
  const path = typeof href === 'string' ? href : href.pathname;
  if (!path.startsWith('/(app)/(tabs)/')) router.push(href);
  else if (!holdsUnsavedWork() || (await confirmLeaving())) returnTo(href);
}
