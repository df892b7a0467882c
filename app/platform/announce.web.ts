/** By then it has been read, and whoever explores the page should not come across it. */
const READ_MS = 10_000;

let region: HTMLElement | undefined;
let clearing: ReturnType<typeof setTimeout> | undefined;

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
  clearTimeout(clearing);
  clearing = setTimeout(() => {
    target.textContent = '';
  }, READ_MS);
}
