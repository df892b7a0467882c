import { useState } from 'react';
import { refusalMessage } from './refusal';
import type { ReminderSettings } from './reminderSettings';
import { useReminders } from './remindersStore';

/** Applies a change and keeps the sentence that says why it could not be. */
export function useReminderChange() {
  const [notice, setNotice] = useState('');
  const allowed = useReminders(({ permission }) => permission === 'granted');
  const apply = async (change: (settings: ReminderSettings) => ReminderSettings) => {
    setNotice('');
    const saved = await useReminders.getState().update(change);
    if (!saved) setNotice(useReminders.getState().error ?? refusalMessage);
    return saved;
  };
  // She may have allowed it in the phone's settings since.
  return { notice: allowed && notice === refusalMessage ? '' : notice, apply };
}
