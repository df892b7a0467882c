let region: HTMLElement | undefined;

function createRegion() {
  const element = document.createElement('div');
  element.setAttribute('aria-live', 'polite');
  element.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(element);
  return element;
}

export function announce(text: string) {
  region ??= createRegion();
  region.textContent = '';
  // A text is only read when it changes, also when it is the same as before.
  const target = region;
  setTimeout(() => {
    target.textContent = text;
  }, 50);
}
