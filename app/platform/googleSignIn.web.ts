/** The sign-in with the phone's own Google account has no counterpart in a browser. */
export async function requestGoogleToken(_request: {
  webClientId: string;
  chooseAccount: boolean;
}): Promise<string | undefined> {
  throw new Error('GOOGLE_SIGN_IN_FAILED');
}
