import { pregnancyAnchor } from 'domain/cycle/pregnancy';
import { tehranDateKey } from 'domain/dateKeys';
import { create } from 'zustand';
import { useAppStore } from '@/core/account/appStore';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { createMutex } from '@/core/loading/mutex';
import { report } from '@/core/loading/report';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { type Forecast, planReminders } from './planReminders';
import { LATE_MINUTES, type ReminderPermission, reminderRepository } from './reminderRepository';
import { countEnabled, defaultReminderSettings, type ReminderSettings } from './reminderSettings';
import { withSetupAnswers } from './setupReminders';

type RemindersState = {
  settings: ReminderSettings | null;
  permission: ReminderPermission;
  status: 'idle' | 'loading' | 'ready' | 'error';
  saving: boolean;
  error: string | null;
  /** The last planning failed: what rings on this phone may be old, or nothing at all. */
  unplanned: boolean;
};

type RemindersStore = RemindersState & {
  /** Never fails; a failure is held in `status` and `error`. */
  load: () => Promise<void>;
  /** False when she refused the permission that the change needs, or saving failed. */
  update: (change: (settings: ReminderSettings) => ReminderSettings) => Promise<boolean>;
  refreshPermission: () => Promise<void>;
  /** Plans the phone's notifications anew. */
  sync: () => Promise<void>;
  /** Silences what rests on her cycle or a pregnancy, once they are deleted. */
  forgetHealthData: () => Promise<void>;
  /** Nothing rings any more until she is signed in again; her choices stay on the phone. */
  silence: () => Promise<void>;
  clear: () => Promise<void>;
};

/** The reminder that she accepted while setting up the app is on from the start. */
const seedFromOnboarding = (answers: ProfileAnswers) =>
  withSetupAnswers(defaultReminderSettings(), answers);

const isSetUp = () => useAppStore.getState().phase === 'authenticated';
/** Also with her setup before her: what she kept when she deleted her health data is hers to change. */
const isSignedIn = () => isSetUp() || useAppStore.getState().phase === 'needsOnboarding';

/** Without a connection, the forecast by which everything was planned holds. */
async function currentForecast(): Promise<Forecast | null> {
  const snapshot = await cycleJournalRepository.getSnapshot(tehranDateKey()).catch(report);
  if (!snapshot) return reminderRepository.lastForecast();
  // What can be planned now is planned, also on a phone that keeps nothing.
  await reminderRepository.keepForecast(snapshot.prediction).catch(report);
  return snapshot.prediction;
}

async function replan(settings: ReminderSettings | null) {
  if (!settings || !isSignedIn()) return;
  const { experience, profileAnswers } = useAppStore.getState();
  const pregnant = experience === 'pregnancy';
  // None from before may ring when the pregnancy ends.
  if (pregnant) await reminderRepository.keepForecast(null).catch(report);
  const plan = planReminders({
    settings,
    prediction: pregnant ? null : await currentForecast(),
    experience,
    lastMenstrualPeriod: pregnant
      ? pregnancyAnchor(accountContext(experience, encodeAccountAnswers(profileAnswers)))
      : undefined,
    since: new Date(Date.now() - 60_000 * LATE_MINUTES),
  });
  await reminderRepository.replaceScheduled(plan);
}

const planWithoutHealthData = (settings: ReminderSettings) =>
  planReminders({ settings, prediction: null, experience: 'cycle' });

type Choices = Pick<RemindersState, 'settings' | 'permission'>;

/** Whether this phone rings for her. */
export const isRinging = ({ settings, permission }: Choices) =>
  permission === 'granted' && settings !== null && countEnabled(settings) > 0;

/** Whether it goes on once her health data are deleted. */
export const isRingingAnyway = ({ settings, permission }: Choices) =>
  permission === 'granted' && settings !== null && planWithoutHealthData(settings).length > 0;

/** Plannings and clearings run one after another, so that none overtakes a sign-out. */
const inTurn = createMutex();

const unread = { settings: null, status: 'idle', error: null } as const;

export const useReminders = create<RemindersStore>((set, get) => ({
  ...unread,
  permission: 'undetermined',
  saving: false,
  unplanned: false,

  async load() {
    if (get().status === 'loading' || !isSignedIn()) return;
    set({ status: 'loading', error: null });
    try {
      let [settings, permission] = await Promise.all([
        // Behind a clearing: what somebody else left is not hers.
        inTurn(reminderRepository.load),
        reminderRepository.permission(),
      ]);
      if (!settings) {
        settings = seedFromOnboarding(useAppStore.getState().profileAnswers);
        if (isSetUp() && countEnabled(settings) > 0 && permission === 'undetermined')
          permission = await reminderRepository.requestPermission();
        // Nothing of hers may come back to the phone after she signed out.
        if (isSetUp()) await reminderRepository.save(settings);
      }
      if (isSignedIn()) set({ settings, permission, status: 'ready' });
    } catch (failure) {
      report(failure);
      set({ status: 'error', error: 'تنظیم یادآورها خوانده نشد. دوباره تلاش کن.' });
    }
  },

  async update(change) {
    const before = get().settings ?? defaultReminderSettings();
    const settings = change(before);
    if (countEnabled(settings) > countEnabled(before) && get().permission !== 'granted') {
      const permission = await reminderRepository.requestPermission().catch(() => get().permission);
      set({ permission });
      if (permission !== 'granted') return false;
    }
    set({ settings, saving: true, error: null });
    try {
      await reminderRepository.save(settings);
      await get().sync();
      set({ saving: false });
      return true;
    } catch (failure) {
      report(failure);
      set({ settings: before, saving: false, error: 'تغییر ذخیره نشد. دوباره تلاش کن.' });
      // What she sees is what the next start reads.
      await reminderRepository.save(before).catch(report);
      return false;
    }
  },

  async refreshPermission() {
    const before = get().permission;
    const permission = await reminderRepository.permission().catch(() => before);
    set({ permission });
    if (permission !== before && permission === 'granted') await get().sync();
  },

  async sync() {
    try {
      await inTurn(() => replan(get().settings));
      set({ unplanned: false });
    } catch (failure) {
      set({ unplanned: true });
      throw failure;
    }
  },

  forgetHealthData: () =>
    inTurn(async () => {
      await reminderRepository.keepForecast(null).catch(report);
      const settings = get().settings ?? (await reminderRepository.load());
      if (settings) await reminderRepository.replaceScheduled(planWithoutHealthData(settings));
    }),

  silence: () =>
    inTurn(async () => {
      set(unread);
      await reminderRepository.replaceScheduled([]).catch(report);
    }),

  clear: () =>
    inTurn(async () => {
      set(unread);
      await reminderRepository.clear().catch(report);
    }),
}));
