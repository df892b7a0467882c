/** The back end serves the page itself; a page served elsewhere names it at build time. */
export const serverAddress = process.env.EXPO_PUBLIC_SERVER_ADDRESS ?? window.location.origin;
