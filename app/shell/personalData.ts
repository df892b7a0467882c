import { tehranDateKey } from 'domain/dateKeys';
import { useCommunityProfile } from '@/community/communityProfileStore';
import { useAppStore } from '@/core/account/appStore';
import { forget, forgetAlso } from '@/core/account/forgetting';
import { report } from '@/core/loading/report';
import { calendarFiltersRepository } from '@/cycle/calendar/filters/calendarFiltersRepository';
import { resetCycleJournalCache } from '@/cycle/data/cycleJournalRepository';
import { useCycleRefresh } from '@/cycle/data/cycleRefresh';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { useGuide } from '@/guide/guideStore';
import { useReadingState } from '@/library/bookmarksStore';
import { waitingDays } from '@/logging/waitingDays';
import { endDialogs } from '@/platform/dialogs';
import { dismissNotifications } from '@/platform/localNotifications';
import { deleteSharedFiles } from '@/platform/sharedFiles';
// Tells the back end before a sign-out that this phone is hers no longer.
import '@/core/backend/pushRepository';
import { useJournalDay } from '@/cycle/data/journalDay';
import { useReminders } from '@/reminders/remindersStore';
import { useAppLock } from '@/settings/lock/appLockStore';
import { useStoryHistory } from '@/today/stories/storyHistory';

const guide = useGuide.getState();
const stories = useStoryHistory.getState();
const reminders = useReminders.getState();

/**
 * All that is hers on this phone, a row a store: whatever a part of the app keeps must be forgotten
 * also when that part was never opened since the app started. A sign-out ends the session, too.
 */
forgetAlso(
  { signedOut: guide.clear, healthDataDeleted: guide.startOver },
  // Its rows are kept by what she had logged. They go once more when she has left: Today stayed in
  // view until then, and kept its row again.
  { signedOut: stories.clear, hasLeft: stories.clear, healthDataDeleted: stories.clear },
  {
    signedOut: calendarFiltersRepository.clear,
    healthDataDeleted: calendarFiltersRepository.clear,
  },
  {
    signedOut: dailyHealthRepository.clear,
    healthDataDeleted: dailyHealthRepository.clear,
    pageFailed: dailyHealthRepository.clear,
  },
  {
    healthDataDeleted: resetCycleJournalCache,
    answersSaved: resetCycleJournalCache,
    pageFailed: resetCycleJournalCache,
  },
  { signedOut: waitingDays.forget, healthDataDeleted: waitingDays.forget },
  { signedOut: deleteSharedFiles, healthDataDeleted: deleteSharedFiles },
  {
    signedOut: dismissNotifications,
    healthDataDeleted: dismissNotifications,
    // A lost pregnancy is not to speak to her from a reminder that she never opened.
    pregnancyEnded: dismissNotifications,
  },
  {
    // Not waited for: a planning that is still on its way would keep her from leaving.
    signedOut: () => {
      reminders.clear();
    },
    hasLeft: reminders.clear,
    // They don't ring on once her sign-in has run out, but are there again when she comes back.
    sessionEnded: reminders.silence,
    healthDataDeleted: () => {
      reminders.forgetHealthData().catch(report);
    },
  },
  // What she saved to read must not be shown to whoever comes next.
  { sessionEnded: useReadingState.getState().clear },
  { sessionEnded: useCommunityProfile.getState().clear },
  // Today would tell her from which day the period has moved.
  { sessionEnded: useCycleRefresh.getState().clear },
  // She would look at, and log into, the day that was chosen before her.
  { sessionEnded: () => useJournalDay.getState().select(tehranDateKey()) },
  // A question that the lock covered would lie over the sign-in, and be answered by somebody else.
  { sessionEnded: endDialogs },
  // Last of all: while the rest was being forgotten, the lock still covered her screens.
  { hasLeft: useAppLock.getState().clear },
);

useAppStore.subscribe(({ phase, experience, isAwaited }, before) => {
  if (before.experience === 'pregnancy' && experience !== 'pregnancy') forget('pregnancyEnded');
  if (phase === before.phase) return;
  // Without an answered setup there is no cycle and no pregnancy, also when another phone deleted them.
  if (phase === 'needsOnboarding') forget('healthDataDeleted');
  if (phase !== 'unauthenticated' || before.phase === 'boot') return;
  forget('sessionEnded');
  if (!isAwaited) forget('hasLeft');
});
