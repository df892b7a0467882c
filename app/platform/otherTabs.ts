/** Only a browser shows the app more than once. */
export const restartOtherTabs = () => {};
export const restartWithOthers = () => {};
