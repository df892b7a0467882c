/** The start of a line of Persian that begins with a Latin word. */
const latinStart = /^(?=[^A-Za-z\u0620-\u06d3\n]*[A-Za-z].*[\u0620-\u06d3])/gm;

/**
 * Android runs a line from the side of its first letter, whatever its style says: an unseen letter
 * keeps a Persian one running from the right.
 */
export const fromTheRight = (text: string): string => text.replace(latinStart, '\u200f');
