/**
 * Control characters, those that turn the direction of reading and others that nobody sees, without
 * the joiners that words and emoji need. A zero stays, and is refused: no keyboard writes it.
 */
const hidden = /(?![\ufe0f\0\t\n\u200c-\u200d])[\p{Cc}\p{Default_Ignorable_Code_Point}\u2800]/gu;
/** What joins nothing could make a name that looks like none. */
const looseJoiners = /(?<=^|\s)[\ufe0f\u200c-\u200d]+/g;
/** No letter has more signs above and below it: a tower of them covers the lines around. */
const towers = /(?<=\p{M}{3})\p{M}+/gu;

/** A text as others may see it: nothing in it changes how the words around it look. */
export const shownText = (text: string): string =>
  text.replace(hidden, '').replace(looseJoiners, '').replace(towers, '');

/** The same for what stands in one line, like a name. */
export const shownLine = (text: string): string => shownText(text.replace(/\s+/g, ' '));
