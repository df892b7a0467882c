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
  const { pathname, params } = typeof href === 'string' ? { pathname: href, params: {} } : href;
  if (pathname.startsWith('/(app)/(tabs)/')) {
    if (!holdsUnsavedWork() || (await confirmLeaving())) returnTo(href);
  } else if (Object.keys(params ?? {}).length > 0) {
    // The same page may be in view with something else on it.
    router.push(href);
  } else {
    // A page that is in view already stays, with all that she has typed into it.
    router.navigate(href);
  }
}
