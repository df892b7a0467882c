export { holdsUnsavedWork, useUnsavedForm as useUnsavedWork } from './unsavedForms';

/** On a phone the one way back is the screen's to answer; a browser has ways of its own. */
export function guardUnsavedWork() {}
export function useOverlay(_open: boolean) {}
