import { z } from 'zod';

const phone = z.string('INVALID_PHONE').regex(/^\+989\d{9}$/, 'INVALID_PHONE');
const wrongCode = 'OTP_INVALID_OR_EXPIRED';

export const codeRequest = z.object({
  phone,
  /** What an earlier sign-in left on this device. */
  deviceKey: z.string().max(100).optional(),
  /** What the challenge is to be called, so that a phone which misses the reply knows it. */
  challengeId: z.uuid().optional(),
});
export type CodeRequest = z.infer<typeof codeRequest>;

/** The code that she typed, with the challenge that it answers. */
export const codeAnswer = z.object({
  phone,
  challengeId: z.uuid(wrongCode),
  code: z.string(wrongCode).regex(/^\d{4}$/, wrongCode),
});
export type CodeAnswer = z.infer<typeof codeAnswer>;

/** Names one run of the app: its own request may arrive twice, late. */
const launchId = z.string().max(40).optional();

export const signInAnswer = codeAnswer.extend({ launchId });

export const googleAnswer = z.object({ idToken: z.string().max(10_000) });

export const refreshRequest = z.object({
  refreshToken: z.string().max(200),
  launchId,
});

export type AuthProviders = { google: boolean };

/** Times are ISO 8601 texts by the back end's clock, which showed `sentAt` when it answered. */
export type CodeChallenge = {
  challengeId: string;
  sentAt: string;
  resendAt: string;
  expiresAt: string;
};

/** Who signs in is also given a key that stays on the device when the session is over. */
export type SignInReply = ApiSession & { deviceKey: string };

/** Both tokens are 43 characters of base64url. */
export type ApiSession = {
  tokenType: 'Bearer';
  accessToken: string;
  refreshToken: string;
  userId: string;
  expiresAt: string;
  refreshExpiresAt: string;
};
