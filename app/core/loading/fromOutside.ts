/** What a text holds that was stored or sent; nothing where it can't be read. */
export function valueIn(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}

/** What a value that came from outside may hold: nothing can be said of it but its names. */
export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
