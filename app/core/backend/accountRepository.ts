/*
 * Maps the account operations to back-end paths and methods over a request function that is handed
 * in, and so keeps no state and handles no failure itself. Reads take no arguments, and changes to
 * the profile, settings and onboarding completion carry the revision that the caller expects.
 */
import type {
  Account,
  AccountContext,
  AccountContextChange,
  AccountProfile,
  AccountSettings,
  OnboardingRecord,
  SaveOnboardingRequest,
  ServerConfiguration,
} from 'domain/api/account';
import type { CodeAnswer } from 'domain/api/auth';
import type { ApiRequest } from './apiTransport';

/**
 * The revision travels in the body beside the changed fields; for settings it takes the place of
 * their own revision field.
 */
type Expected<Change> = Change & { expectedRevision: number };

export const createApiAccountRepository = (request: ApiRequest) => ({
  getConfiguration: () => request<ServerConfiguration>('/v1/config'),
  getAccount: () => request<Account>('/v1/me'),
  updateProfile: (change: Expected<{ displayName: string }>) =>
    request<AccountProfile>('/v1/me/profile', 'PUT', change),
  updateSettings: (change: Expected<Omit<AccountSettings, 'revision'>>) =>
    request<AccountSettings>('/v1/me/settings', 'PUT', change),
  getOnboarding: () => request<OnboardingRecord>('/v1/me/onboarding'),
  saveOnboarding: (record: SaveOnboardingRequest) =>
    request<OnboardingRecord>('/v1/me/onboarding', 'PUT', record),
  completeOnboarding: (expectedRevision: number) =>
    request<OnboardingRecord>('/v1/me/onboarding/complete', 'POST', { expectedRevision }),
  setContext: (context: AccountContextChange & { dataClass: 'real' }) =>
    request<AccountContext>('/v1/me/context', 'PUT', context),
  // The confirmation text is fixed here, so asking her first is up to the caller.
  deleteHealthData: () =>
    request('/v1/me/health-data/delete', 'POST', { confirmation: 'DELETE_HEALTH_DATA' }),
  linkPhone: (answer: CodeAnswer) => request('/v1/me/identities/phone', 'POST', answer),
  linkGoogle: (answer: { idToken: string }) => request('/v1/me/identities/google', 'POST', answer),
});

export type AccountRepository = ReturnType<typeof createApiAccountRepository>;
