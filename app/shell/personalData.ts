import { useAppStore } from '@/core/appStore';
import { onAnswersSaved, onHealthDataDeleted, onSignOut } from '@/core/forgetting';
import { calendarFiltersRepository } from '@/cycle/data/calendarFiltersRepository';
import { resetCycleJournalCache } from '@/cycle/data/cycleJournalRepository';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { useReminders } from '@/reminders/remindersStore';
import { useAppLock } from '@/settings/lock/appLockStore';
import { useStoryHistory } from '@/today/stories/storyHistory';

/**
 * All that is hers on this phone, in one place: whatever a part of the app keeps must be forgotten
 * also when that part was never opened since the app started.
 */
onSignOut(() => useAppLock.getState().clear());
onSignOut(() => useStoryHistory.getState().clear());
onSignOut(calendarFiltersRepository.clear);
onSignOut(dailyHealthRepository.clear);

onHealthDataDeleted(calendarFiltersRepository.clear);
onHealthDataDeleted(dailyHealthRepository.clear);
onHealthDataDeleted(resetCycleJournalCache);

onAnswersSaved(resetCycleJournalCache);

// Reminders must not ring on for somebody whose sign-in has run out either.
useAppStore.subscribe(({ phase }, { phase: before }) => {
  if (phase === 'unauthenticated' && before !== 'boot' && before !== phase)
    useReminders.getState().clear();
});
