/** The back end's base address, fixed when the app is built. */
export const serverAddress = process.env.EXPO_PUBLIC_SERVER_ADDRESS ?? '';
