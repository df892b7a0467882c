/** A browser loads the newest code with the page. */
export const codeUpdates = {
  isEnabled: false,
  isAvailable: async (): Promise<boolean> => false,
  download: async (): Promise<void> => {},
};
