/** Persian and Arabic-Indic digits end in the same four bits as the digit they stand for. */
export function toEnglishDigits(text: string): string {
  return text.replace(/[\u06f0-\u06f9\u0660-\u0669]/g, (digit) =>
    String(digit.charCodeAt(0) & 0xf),
  );
}

/** A number or text as it is shown: every digit a Latin one. */
export function toUiDigits(value: unknown): string {
  return toEnglishDigits(String(value));
}

/** A whole count with a comma between groups of three; a fraction is cut off. */
export function toUiCount(count: number): string {
  return String(Math.trunc(count)).replace(/\B(?=(\d{3})+$)/g, ',');
}
