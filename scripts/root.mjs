/** The top folder of the repository. */
export const root = new URL('../', import.meta.url);
