/*
 * Renders the settings screen over a mocked repository and checks what it sends and shows. Both
 * tests decide what inbox and mutate answer, open the screen, press buttons by their Persian
 * labels, and then look at the commands or the notice. The hook behind the screen is the real one,
 * so unsaved edits, revisions and reloads run as they do in the app.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AssistantCommand, AssistantInbox } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';
import { conversationRepository } from '../data/conversationRepository';
import { AssistantSettingsScreen } from './AssistantSettingsScreen';

jest.mock('expo-router', () => ({
  router: {},
  // Jest lifts this factory above the imports, so React is fetched inside it. The effect runs on
  // mount and again when its identity changes, without a navigator to give focus.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));
jest.mock('../data/conversationRepository', () => ({
  conversationRepository: { inbox: jest.fn(), mutate: jest.fn() },
}));
const { inbox, mutate } = jest.mocked(conversationRepository);

const stored = {
  revision: 4,
  settings: {
    consentVersion: null,
    personalized: true,
    externalProcessing: false,
    allowedProviders: ['somebody'],
    responseStyle: 'short',
    historyEnabled: true,
  },
  memories: [{ id: 'm', text: 'صبح‌ها وقت دارم', updatedAt: '', source: 'user' }],
  capabilities: { storage: 'account', journeyVersion: 1 },
  threads: [],
} satisfies AssistantInbox;

/** A page that has only just come takes no touch yet. */
const open = async () => {
  render(<AssistantSettingsScreen />);
  await act(() => new Promise((arrived) => setTimeout(arrived, 350)));
};
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('choices wait for her to save them, whatever else is changed meanwhile', async () => {
  const sent: AssistantCommand[] = [];
  inbox.mockResolvedValue(stored);
  mutate.mockImplementation(async (command) => {
    sent.push(command);
    // Revisions grow with the commands: 5 after the delete, 6 after the save. The save must
    // therefore carry the 5 that the delete brought back, not the 4 that was loaded first.
    return { inbox: { ...stored, memories: [], revision: 4 + sent.length } };
  });
  await open();
  expect(screen.queryByText('ذخیره تنظیمات')).toBeNull();
  fireEvent(screen.getByLabelText(/می‌پذیرم/), 'valueChange', true);
  await press('حذف صبح‌ها وقت دارم');
  await press('ذخیره تنظیمات');
  expect(sent).toEqual([
    { kind: 'delete_memory', id: 'm', expectedRevision: 4 },
    {
      kind: 'settings',
      expectedRevision: 5,
      settings: {
        ...stored.settings,
        consentVersion: assistantConsentVersion,
        // Nothing leaves for elsewhere, whatever the record allowed.
        personalized: false,
        allowedProviders: [],
      },
    },
  ]);
  expect(screen.queryByText('ذخیره تنظیمات')).toBeNull();
  expect(screen.getByText('ذخیره شد')).toBeOnTheScreen();
});

test('a change that was refused as outdated can be tried again', async () => {
  // The first load gives revision 4 and the reload after the refusal gives 5, still with the
  // memory in it. So the second press finds its button again and gets past the check in mutate.
  inbox.mockResolvedValueOnce(stored).mockResolvedValue({ ...stored, revision: 5 });
  mutate.mockImplementation(async (command) => {
    if (!('expectedRevision' in command) || command.expectedRevision !== 5)
      throw new Error('REVISION_CONFLICT');
    return { inbox: { ...stored, memories: [], revision: 6 } };
  });
  await open();
  await press('حذف صبح‌ها وقت دارم');
  await press('حذف صبح‌ها وقت دارم');
  expect(screen.getByText('ذخیره شد')).toBeOnTheScreen();
});
