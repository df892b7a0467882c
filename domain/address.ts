const thisMachine = /^http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?([/?#]|$)/;

/** Whether the app may speak to an address: over https, or in clear text with this machine alone. */
export const mayContact = (address: string): boolean =>
  address.startsWith('https://') || thisMachine.test(address);
