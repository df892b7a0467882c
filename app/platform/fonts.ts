/** The typeface is built into the app and there from the start. */
export const loadFonts = async (): Promise<void> => {};
