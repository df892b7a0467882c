/*
 * Tests where the theme choice comes from and where a new one goes: to the phone when signed out,
 * to the account and then the phone when signed in. The real account store runs against a mocked
 * repository, and secure storage is replaced by one variable. Most cases render the provider
 * through theme(), change the preference inside act, and then look at the hook's result, the
 * stored value and the dialog queue.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useColorScheme } from 'react-native';
import { useDialogs } from '@/platform/dialogs';
import { getItem, setItem } from '@/platform/secureStore';
import { accountRepository } from '../backend/session';
import { useTheme } from '../design/theme';
import { useAccountStore } from './accountStore';
import { loadTheme, ThemeProvider } from './ThemeProvider';

// React Native's index takes the hook from this module, so mocking it here also changes what the
// provider imports.
jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({
  __esModule: true,
  default: jest.fn(),
}));
jest.mock('@/platform/secureStore');
jest.mock('../backend/session', () => ({
  hasApiSession: async () => true,
  accountRepository: {
    getAccount: jest.fn(),
    // Without a healthDataMode the store's load doesn't wait for the health answers, so this
    // repository can do without getOnboarding.
    getConfiguration: async () => ({}),
    updateSettings: jest.fn(),
  },
}));

/**
 * Stands for the phone's storage, where null means that nothing was saved.
 */
let stored: string | null;
beforeEach(() => {
  stored = null;
  jest.mocked(getItem).mockImplementation(async () => stored);
  jest.mocked(setItem).mockImplementation(async (_, value) => {
    stored = value;
  });
  jest.mocked(useColorScheme).mockReturnValue('dark');
  // The store outlives a single test, so an account left by the one before has to go.
  useAccountStore.getState().clear();
});

async function theme() {
  // Loaded before rendering, so the first result already has the stored choice and is hydrated.
  await loadTheme();
  const { result } = renderHook(useTheme, { wrapper: ThemeProvider });
  return result;
}

/** An account on a server that keeps its settings, and counts their changes. */
async function signIn(settings: object) {
  let kept = { revision: 4, ...settings };
  jest
    .mocked(accountRepository.getAccount)
    .mockImplementation(async () => ({ settings: kept }) as never);
  jest
    .mocked(accountRepository.updateSettings)
    .mockImplementation(async ({ expectedRevision, ...change }) => {
      // Plays the server's revision check: a change must name the revision now kept, 4 at first,
      // and raises it by one.
      if (expectedRevision !== kept.revision) throw new Error('REVISION_CONFLICT');
      kept = { ...change, revision: expectedRevision + 1 };
      return kept;
    });
  await useAccountStore.getState().load();
}

// An unknown stored value such as "blue" counts as no choice, and the phone's dark scheme then
// decides.
test.each([
  { stored: null, preference: 'system', scheme: 'dark' },
  { stored: 'light', preference: 'light', scheme: 'light' },
  { stored: 'blue', preference: 'system', scheme: 'dark' },
])('signed out with "$stored" on a dark phone: $scheme', async (expected) => {
  stored = expected.stored;
  const { current } = await theme();
  expect(current).toMatchObject({
    hydrated: true,
    preference: expected.preference,
    scheme: expected.scheme,
    colors: { scheme: expected.scheme },
  });
});

test('a choice made signed out shows at once and is kept on the phone', async () => {
  const result = await theme();
  await act(async () => result.current.setPreference('light'));
  expect(result.current.scheme).toBe('light');
  expect(stored).toBe('light');
});

test('a choice made signed in is the account’s, and outlives the sign-out on this phone', async () => {
  stored = 'light';
  await signIn({ theme: 'dark', language: 'fa' });
  const result = await theme();
  expect(result.current.scheme).toBe('dark');

  await act(async () => result.current.setPreference('system'));
  expect(result.current.preference).toBe('system');
  expect(useAccountStore.getState().account?.settings).toEqual({
    revision: 5,
    theme: 'system',
    language: 'fa',
  });

  // Without the account the phone's copy decides. It was "light" at the start, so "system" proves
  // that the signed-in choice was copied over.
  act(() => useAccountStore.getState().clear());
  expect(result.current.preference).toBe('system');
  expect(stored).toBe('system');
});

test('a choice made while the account is being written is dropped without a word', async () => {
  await signIn({ theme: 'dark' });
  const result = await theme();
  // Set by hand to look like a write under way; setPreference then returns before it calls the
  // repository.
  useAccountStore.setState({ busy: true });
  await act(async () => result.current.setPreference('light'));
  expect(result.current.scheme).toBe('dark');
  // beforeEach doesn't empty the dialog queue, so this test has to run before the one that raises
  // a dialog.
  expect(useDialogs.getState().queue).toEqual([]);
});

test('a choice that the account refuses changes nothing and is told', async () => {
  await signIn({ theme: 'dark' });
  const result = await theme();
  // Has to come after signIn, which installs an updateSettings that succeeds.
  jest.mocked(accountRepository.updateSettings).mockRejectedValue(new Error('NETWORK_ERROR'));
  await act(async () => result.current.setPreference('light'));
  expect(result.current.scheme).toBe('dark');
  // The phone is written after the account, so a refusal leaves the storage untouched.
  expect(stored).toBeNull();
  expect(useDialogs.getState().queue).toMatchObject([{ title: 'ذخیرهٔ ظاهر انجام نشد' }]);
});
