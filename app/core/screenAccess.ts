/** Her account, her data and help. */
const onboardingRoutes = new Set([
  'account',
  'privacy',
  'data-rights',
  'data-export',
  'delete-health-data',
  'help',
  'help-section',
  'help-article',
  'faq',
  'support-home',
  'support',
  'support-new',
  'support-ticket',
]);

const companionRoutes = new Set([
  ...onboardingRoutes,
  'partner-home',
  'partner-library',
  'partner-settings',
  'partner',
  'partner-link',
  'add-phone',
  'app-lock',
  'legal',
  'article',
  'app-update',
]);

/** What a companion's account may open. */
export const companionRouteAllowed = (name: string) => companionRoutes.has(name);

/** What stays open while her setup is unfinished. */
export const onboardingRouteAllowed = (name: string) => onboardingRoutes.has(name);

export const isCompanionHomeRoute = (name: string) =>
  name === 'partner-home' || name === 'partner-library' || name === 'partner-settings';
