/** In a browser only sliders have a value. */
export const spokenValue = (name: string, value: string) => ({ 'aria-label': `${name}: ${value}` });
