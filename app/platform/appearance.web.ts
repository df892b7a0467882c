/**
 * Scroll bars, selections and form controls of the browser follow the page's colour scheme, and so
 * does what lies around the app's frame on a large screen.
 */
export function setAppearance(choice: 'system' | 'light' | 'dark') {
  for (const page of [document, window.frameElement?.ownerDocument])
    if (page) page.documentElement.style.colorScheme = choice === 'system' ? 'light dark' : choice;
}
