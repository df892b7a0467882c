import { toUiDigits } from 'domain/digits';

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** A text as it may stand in markup; with Latin digits. */
export const esc = (text: string | number): string =>
  toUiDigits(text).replace(/[&<>"']/g, (character) => entities[character] ?? character);

/** Keeps the unit after its number inside right-to-left text. */
export const escWithUnits = (text: string): string =>
  esc(text).replaceAll('°C', '<bdi dir="ltr">°C</bdi>');
