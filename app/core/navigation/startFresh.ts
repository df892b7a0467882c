import { type Href, router } from 'expo-router';

/** Leaves every stacked screen behind and starts over on a route. */
export function startFresh(href: Href) {
  if (router.canDismiss()) router.dismissAll();
  router.replace(href);
}
