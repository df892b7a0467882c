/** The account, its data and help. */
const everybodysRoutes = [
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
  'app-lock',
  'article',
];

/** Also what stays on her phone and in her account when her health data are deleted. */
const onboardingRoutes = new Set([
  ...everybodysRoutes,
  'reminders',
  'pill-reminder',
  'reading-history',
]);

const companionRoutes = new Set([
  ...everybodysRoutes,
  'partner-home',
  'partner-library',
  'partner-settings',
  'partner',
  'partner-link',
  'add-phone',
  'legal',
  'app-update',
]);

/** What a companion's account may open. */
export const companionRouteAllowed = (name: string) => companionRoutes.has(name);

/** What stays open while her setup is unfinished. */
export const onboardingRouteAllowed = (name: string) => onboardingRoutes.has(name);

export const isCompanionHomeRoute = (name: string) =>
  name === 'partner-home' || name === 'partner-library' || name === 'partner-settings';
