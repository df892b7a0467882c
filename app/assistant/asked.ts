/** What she has just tapped or typed on another screen, to be sent in the next conversation. */
let asked: string | undefined;

export const ask = (text: string) => {
  asked = text;
};

/**
 * Gives it once, and only to the conversation that was opened for it: any page or app can open an
 * address, and nothing may be said in her name that she did not say.
 */
export function takeAsked(prompt: string | undefined): string | undefined {
  const text = asked;
  asked = undefined;
  return text === prompt ? text : undefined;
}
