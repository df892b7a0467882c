/*
 * Holds an editable copy of one medication reminder, along with the sheets that pick its kind,
 * pack and time. The copy starts from the store's settings, or from the defaults while none are
 * loaded, and does not follow later changes in the store. `save` sends it through
 * `useReminderChange` to the store's `update` and leaves the screen only when that succeeds.
 */
import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { useMoveOn } from '@/core/navigation/useMoveOn';
import { markGuideTask } from '@/guide/guideStore';
import {
  defaultReminderSettings,
  formatReminderTime,
  type MedicationReminder,
  reminderTimes,
} from './reminderSettings';
import { useReminders } from './remindersStore';
import { useReminderChange } from './useReminderChange';

const pillKinds = ['قرص ترکیبی', 'قرص تک‌هورمونی'];
const kinds = [...pillKinds, 'مکمل', 'داروی دیگر'];
const packs = ['21 قرص فعال + 7 روز وقفه', '24 قرص فعال + 4 روز وقفه', '28 قرص فعال، بدون وقفه'];

type Choice = 'kind' | 'pack' | 'time';

function standingOf({ enabled, days }: MedicationReminder, time: string): string {
  if (!enabled) return 'خاموش';
  const when = days.length === 7 ? 'هر روز' : `${toUiDigits(days.length)} روز در هفته`;
  return `${when}، ساعت ${time}`;
}

/**
 * Compares the JSON text, so the order of `days` counts. `toggleDay` sorts for this reason too:
 * switching day 2 off and on again leaves no unsaved change.
 */
const isSame = (one: MedicationReminder, other: MedicationReminder) =>
  JSON.stringify(one) === JSON.stringify(other);

/** One medication reminder as it is on the screen; nothing is kept before she saves. */
export function useMedicationDraft(slot: 'pill' | 'supplement') {
  const [values, setValues] = useState<MedicationReminder>(
    () => (useReminders.getState().settings ?? defaultReminderSettings())[slot],
  );
  // Has no setter, so it stays what the first render held and serves to detect unsaved edits.
  const [saved] = useState(values);
  const [choosing, setChoosing] = useState<Choice>();
  const { notice, apply } = useReminderChange();
  const moveOn = useMoveOn();
  const change = (some: Partial<MedicationReminder>) => setValues((now) => ({ ...now, ...some }));
  // Follows the chosen kind, not `slot`, so picking another medicine in the pill's editor makes
  // this false.
  const isPill = pillKinds.includes(values.kind);
  const time = formatReminderTime(values);

  const sheets = {
    kind: {
      title: 'نوع دارو',
      options: kinds,
      value: values.kind,
      onPick: (kind: string) => change({ kind }),
    },
    pack: {
      title: 'طرح بسته',
      options: packs,
      value: values.pack,
      onPick: (pack: string) => change({ pack }),
    },
    time: {
      title: 'ساعت یادآور',
      options: reminderTimes.map(formatReminderTime),
      value: time,
      // Turns the text back into numbers: '09:30' gives hour 9 and minute 30. A text that matches
      // no option changes nothing.
      onPick: (text: string) =>
        change(reminderTimes.find((option) => formatReminderTime(option) === text) ?? {}),
    },
  };

  const save = async () => {
    // The draft keeps a chosen pack while another kind is selected, so switching back before
    // saving brings it back. What is saved carries a pack only for a pill.
    const { pack, ...rest } = values;
    const reminder = { ...rest, ...(isPill && pack && { pack }) };
    // On failure `apply` has already set `notice`, so the screen stays open with the draft intact.
    if (!(await apply((settings) => ({ ...settings, [slot]: reminder })))) return;
    if (values.enabled) markGuideTask('set-reminder');
    moveOn(leaveScreen);
  };

  return {
    exit: useEditorExit(!isSame(values, saved), leaveScreen),
    values,
    isPill,
    time,
    standing: standingOf(values, time),
    notice,
    change,
    toggleDay: (day: number) =>
      setValues((now) => ({
        ...now,
        days: now.days.includes(day)
          ? now.days.filter((other) => other !== day)
          : [...now.days, day].sort((a, b) => a - b),
      })),
    sheet: choosing && sheets[choosing],
    open: setChoosing,
    close: () => setChoosing(undefined),
    save,
  };
}

export type MedicationDraft = ReturnType<typeof useMedicationDraft>;
