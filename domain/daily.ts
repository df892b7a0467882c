/** Characters of a day's note. Everything else that she says of the day may be as long together. */
export const longestNote = 32_000;
