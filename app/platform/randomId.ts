/** A UUID from the system's secure source: nobody works it out from others. */
export const randomId = (): string => globalThis.expo.uuidv4();
