/*
 * Checks how the profile store merges a partial save, reports a refused one and drops answers that
 * come too late. The repository is mocked while the real app store holds the result, so every test
 * starts by clearing the profile store and loading the same profile.
 */
import { type CommunityProfile, defaultCommunityProfile } from 'domain/community';
import { useAppStore } from '@/core/account/appStore';
import { AuthError } from '@/core/backend/authError';
import { useCommunityProfile } from './communityProfileStore';
import { communityRepository } from './communityRepository';

jest.mock('@/platform/secureStore', () => ({}));
jest.mock('@/core/backend/session', () => ({}));
jest.mock('./communityRepository', () => ({
  communityRepository: { getProfile: jest.fn(), saveProfile: jest.fn() },
}));
const repository = jest.mocked(communityRepository);

const stored: CommunityProfile = {
  ...defaultCommunityProfile,
  name: 'ماه',
  tags: ['کتاب'],
  background: 2,
};
const store = () => useCommunityProfile.getState();
const held = () => useAppStore.getState().socialProfile;

beforeEach(async () => {
  // A status left at loading would make the load below return at once.
  store().clear();
  repository.getProfile.mockResolvedValue(stored);
  repository.saveProfile.mockImplementation(async (profile) => profile);
  await store().load();
});

test('a part of the profile is saved with all the rest of it', async () => {
  const saved = store().save({ glyph: 'moon', color: 3 });
  // The first save set saving before its first await, so this one is turned away without reaching
  // the repository.
  expect(await store().save({ name: 'دو بار' })).toBe(false);
  expect(await saved).toBe(true);
  expect(held()).toEqual({ ...stored, glyph: 'moon', color: 3 });
});

test('a failed save says why and keeps what was stored', async () => {
  repository.saveProfile.mockRejectedValue(new AuthError('COMMUNITY_NAME_INVALID'));
  expect(await store().save({ name: '' })).toBe(false);
  expect(held()).toEqual(stored);
  expect(store()).toMatchObject({
    status: 'ready',
    saving: false,
    error: 'نام نمایشی را بین 1 تا 40 حرف بنویس.',
  });
});

test('a load brings back nothing that a save or a sign-out has overtaken', async () => {
  // Placeholders until load calls getProfile, whose promise hands over its own resolve and reject.
  let answer = (_: CommunityProfile) => {};
  let refuse = (_: Error) => {};
  repository.getProfile.mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        answer = resolve;
        refuse = reject;
      }),
  );
  const overtaken = store().load();
  // A finished save moves the era on, so the older profile answered below is dropped.
  await store().save({ name: 'ستاره' });
  answer(stored);
  await overtaken;
  expect(held().name).toBe('ستاره');

  const cancelled = store().load();
  // Clearing moves the era too, so the late refusal sets neither an error nor an error status.
  store().clear();
  refuse(new AuthError('AUTH_CANCELLED'));
  await cancelled;
  expect(store()).toMatchObject({ status: 'idle', error: null });
});
