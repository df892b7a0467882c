import { darkColors } from '@/core/design/darkColors';
import { lightColors } from '@/core/design/lightColors';

const ground = `light-dark(${lightColors.home.lilacSoft}, ${darkColors.home.lilacSoft})`;

/** A window as narrow as a phone is filled. */
const style = `
  html { color-scheme: light dark; background: ${ground}; }
  body { margin: 0; }
  iframe { display: block; width: 100%; height: 100%; margin: auto; border: 0; }
  @media (min-width: 600px) { iframe { width: 430px; } }
`;

/**
 * Shows this very address once more, in a frame as wide as a phone. Whatever the app asks of the
 * window or lays over its screens then keeps to the frame by itself.
 */
export function showInFrame() {
  const sheet = document.createElement('style');
  sheet.textContent = style;
  document.head.append(sheet);
  const frame = document.createElement('iframe');
  frame.title = document.title;
  frame.src = window.location.href;
  // Keys go to the app without a click into it first.
  frame.addEventListener('load', () => frame.contentWindow?.focus());
  document.body.replaceChildren(frame);
}

/**
 * Called within the frame: each of the app's steps becomes one of the page around it, whose address
 * she sees, reloads and shares. A frame's own steps would be lost with every reload.
 */
export function keepHistoryOutside() {
  // Somebody else's page keeps its own.
  if (!window.frameElement) return;
  const outside = window.parent;
  const replace = history.replaceState.bind(history);
  const takeOver = () => replace(outside.history.state, '', outside.location.href);
  takeOver();
  for (const change of ['pushState', 'replaceState'] as const)
    history[change] = (state, title, address) => {
      replace(state, title, address);
      outside.history[change](state, title, window.location.href);
    };
  outside.onpopstate = ({ state }) => {
    takeOver();
    window.dispatchEvent(new PopStateEvent('popstate', { state }));
  };
}
