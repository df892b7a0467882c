/**
 * What people wrote, as a desk shows it: set in, so that no line of it passes for one of the desk's own,
 * and without the characters that give orders to a terminal.
 */
export const asQuote = (text: string): string =>
  text.replace(/[^\P{Cc}\n\t]/gu, '').replace(/^/gm, '  ');
