import { tehranDateKey } from 'domain/dateKeys';
import { useCommunityProfile } from '@/community/communityProfileStore';
import { onAnswersSaved, onHealthDataDeleted, onSignOut } from '@/core/account/forgetting';
import { useAppStore } from '@/core/appStore';
import { calendarFiltersRepository } from '@/cycle/data/calendarFiltersRepository';
import { resetCycleJournalCache } from '@/cycle/data/cycleJournalRepository';
import { useCycleRefresh } from '@/cycle/data/cycleRefresh';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { useGuide } from '@/help/guide/guideStore';
import { useReadingState } from '@/library/bookmarksStore';
import { useDialogs } from '@/platform/dialogs';
import { dismissNotifications } from '@/platform/localNotifications';
import { deleteSharedFiles } from '@/platform/sharedFiles';
// Tells the back end before a sign-out that this phone is hers no longer.
import '@/core/pushRepository';
import { useJournalDay } from '@/cycle/data/journalDay';
import { useReminders } from '@/reminders/remindersStore';
import { useAppLock } from '@/settings/lock/appLockStore';
import { useStoryHistory } from '@/today/stories/storyHistory';

/**
 * All that is hers on this phone, in one place: whatever a part of the app keeps must be forgotten
 * also when that part was never opened since the app started.
 */
onSignOut(() => useGuide.getState().clear());
onSignOut(() => useStoryHistory.getState().clear());
onSignOut(calendarFiltersRepository.clear);
onSignOut(dailyHealthRepository.clear);
onSignOut(deleteSharedFiles);
onSignOut(dismissNotifications);
onSignOut(() => {
  // Not waited for: a planning that is still on its way would keep her from leaving.
  useReminders.getState().clear();
});

onHealthDataDeleted(calendarFiltersRepository.clear);
onHealthDataDeleted(dailyHealthRepository.clear);
onHealthDataDeleted(resetCycleJournalCache);
onHealthDataDeleted(deleteSharedFiles);
onHealthDataDeleted(dismissNotifications);

onAnswersSaved(resetCycleJournalCache);

// Without an answered setup there is no cycle and no pregnancy, also when another phone deleted them.
useAppStore.subscribe(({ phase }, { phase: before }) => {
  if (phase !== 'needsOnboarding' || before === phase) return;
  // Its rows are kept by what she had logged.
  useStoryHistory.getState().clear();
  useReminders
    .getState()
    .forgetHealthData()
    .catch(() => {});
});

// A lost pregnancy is not to speak to her from a reminder that she never opened.
useAppStore.subscribe(({ experience }, { experience: before }) => {
  if (before === 'pregnancy' && experience !== before) dismissNotifications().catch(() => {});
});

// What she saved to read must not be shown, nor reminders ring on, once her sign-in has run out either.
useAppStore.subscribe(({ phase }, { phase: before }) => {
  if (phase !== 'unauthenticated' || before === 'boot' || before === phase) return;
  useReadingState.getState().clear();
  // Once more: Today stayed in view until now, and kept its row of stories again.
  useStoryHistory.getState().clear();
  useReminders.getState().clear();
  useCommunityProfile.getState().clear();
  // Today would tell whoever comes next from which day the period has moved.
  useCycleRefresh.getState().clear();
  // She would look at, and log into, the day that was chosen before her.
  useJournalDay.getState().select(tehranDateKey());
  // A question that the lock covered would lie over the sign-in, and be answered by somebody else.
  for (const { answer } of useDialogs.getState().queue) answer(undefined);
  // Last of all: while the rest was being forgotten, the lock still covered her screens.
  useAppLock.getState().clear();
});
