/**
 * Control characters and those that turn the direction of reading. Joiners are none of them. A zero
 * stays, and is refused: no keyboard writes it.
 */
const hidden = /(?![\0\t\n])[\p{Cc}\p{Bidi_Control}]/gu;

/** A text as others may see it: nothing in it changes how the words around it look. */
export const shownText = (text: string): string => text.replace(hidden, '');

/** The same for what stands in one line, like a name. */
export const shownLine = (text: string): string => shownText(text.replace(/\s+/g, ' '));
