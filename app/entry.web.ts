import { keepHistoryOutside, showInFrame } from './shell/phoneFrame.web';

/** Every screen is drawn for a phone: a computer or a tablet shows the app in a frame. */
const isPhone = Math.min(screen.width, screen.height) < 600;
const isFramed = window.parent !== window;

if (isPhone || isFramed) {
  if (isFramed) keepHistoryOutside();
  require('expo-router/entry');
} else showInFrame();
