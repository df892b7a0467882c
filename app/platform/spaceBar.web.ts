const choices = '[role=checkbox], [role=radio], [role=tab]';

/** Chooses with the space bar, which would otherwise press only buttons, and scroll the page here. */
document.addEventListener('keydown', (event) => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || !target.matches(choices)) return;
  event.preventDefault();
  if (!event.repeat) target.click();
});
