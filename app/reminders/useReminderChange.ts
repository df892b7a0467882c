import { useState } from 'react';
import { permissionNeededMessage, type ReminderSettings } from './reminderSettings';
import { useReminders } from './remindersStore';

/** Applies a change and keeps the sentence that says why it could not be. */
export function useReminderChange() {
  const [notice, setNotice] = useState('');
  const apply = async (change: (settings: ReminderSettings) => ReminderSettings) => {
    setNotice('');
    const saved = await useReminders.getState().update(change);
    if (!saved) setNotice(useReminders.getState().error ?? permissionNeededMessage);
    return saved;
  };
  return { notice, apply };
}
