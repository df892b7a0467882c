import * as platform from '@/platform/serverAddress';

// Each variable is written out in full: the build puts its value in the place of the name.

/** The back end's base address, without a slash at its end. */
export const serverAddress = platform.serverAddress.replace(/\/$/, '');

export const legalAddresses = {
  terms: process.env.EXPO_PUBLIC_TERMS_ADDRESS ?? `${serverAddress}/about/terms`,
  privacy: process.env.EXPO_PUBLIC_PRIVACY_ADDRESS ?? `${serverAddress}/about/privacy`,
};

/** Where people reach us who can't use the app. */
export const contactAddress =
  process.env.EXPO_PUBLIC_CONTACT_ADDRESS ?? `${serverAddress}/about/contact`;

/** Where somebody gets the app who does not have it yet. */
export const downloadAddress = process.env.EXPO_PUBLIC_DOWNLOAD_ADDRESS ?? serverAddress;

/** What a public health service says about the days before a period. */
export const pmsGuideAddress =
  process.env.EXPO_PUBLIC_PMS_GUIDE_ADDRESS ??
  'https://www.nhs.uk/conditions/pre-menstrual-syndrome/';

/** Names this app to Google's sign-in; without it the back end offers none. */
export const googleWebClientId = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '';

/** The way this build reaches its users: `direct` or one of the stores. */
export const distributionChannel = process.env.EXPO_PUBLIC_DISTRIBUTION_CHANNEL ?? 'direct';
