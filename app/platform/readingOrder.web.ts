/** A browser goes by the text's style. */
export const fromTheRight = (text: string): string => text;
