type Request = { webClientId: string; chooseAccount: boolean };

/** An ID token for the back end, or nothing when she closed the dialog. */
export async function requestGoogleToken({
  webClientId,
  chooseAccount,
}: Request): Promise<string | undefined> {
  // Loaded at the first use: most launches never need it.
  const { GoogleSignin, isErrorWithCode, isSuccessResponse, statusCodes } = await import(
    '@react-native-google-signin/google-signin'
  ).catch(() => {
    throw new Error('GOOGLE_SIGN_IN_FAILED');
  });
  try {
    GoogleSignin.configure({ webClientId, offlineAccess: false });
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    if (chooseAccount) await GoogleSignin.signOut().catch(() => null);
    const response = await GoogleSignin.signIn();
    // Still remembered, her account would open to whoever signs in after her, without a question.
    await GoogleSignin.signOut().catch(() => null);
    if (!isSuccessResponse(response)) return undefined;
    if (response.data.idToken) return response.data.idToken;
  } catch (error) {
    const missing =
      isErrorWithCode(error) && error.code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE;
    throw new Error(missing ? 'GOOGLE_PLAY_SERVICES' : 'GOOGLE_SIGN_IN_FAILED');
  }
  throw new Error('GOOGLE_TOKEN_MISSING');
}
