/** Scroll bars, selections and form controls of the browser follow the page's colour scheme. */
export function setAppearance(choice: 'system' | 'light' | 'dark') {
  document.documentElement.style.colorScheme = choice === 'system' ? 'light dark' : choice;
}
