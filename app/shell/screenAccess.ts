const companionRoutes = new Set([
  'partner-home',
  'partner-library',
  'partner-settings',
  'partner',
  'partner-link',
  'account',
  'add-phone',
  'privacy',
  'app-lock',
  'data-rights',
  'data-export',
  'delete-health-data',
  'legal',
  'help',
  'help-section',
  'help-article',
  'faq',
  'support-home',
  'support',
  'support-new',
  'support-ticket',
  'article',
  'app-update',
  'appearance',
]);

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

/** What a companion's account may open. */
export const companionRouteAllowed = (name: string) => companionRoutes.has(name);

/** What stays open while her setup is unfinished: her account, her data and help. */
export const onboardingRouteAllowed = (name: string) => onboardingRoutes.has(name);

export const isCompanionHomeRoute = (name: string) =>
  name === 'partner-home' || name === 'partner-library' || name === 'partner-settings';
