import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say something that no control shows. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
