/** Whether a text says enough without the blanks around it and is, with them, no longer than allowed. */
export const fitsLength = (text: string, { min, max }: { min: number; max: number }): boolean =>
  text.trim().length >= min && text.length <= max;
