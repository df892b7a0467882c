/*
 * Draws one group of reminders as rows and lets her set each by picking a time from a sheet. A
 * single piece of state says which sheet is open, and a pick is turned from its shown text back
 * into a value and passed to apply as a function of the current settings. The rows bring their own
 * read, write and date functions, so nothing here needs to know which setting lies behind a row.
 */
import { useState } from 'react';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { OptionSheet } from '@/core/widgets/rows/OptionSheet';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import {
  isPeriodSoon,
  leadDays,
  type ReminderDates,
  type TimedGroup,
  type TimedRow,
  timeOf,
} from './reminderRows';
import { formatReminderTime, type ReminderSettings, reminderTimes } from './reminderSettings';
import type { useReminderChange } from './useReminderChange';

type Props = {
  group: TimedGroup;
  /** Missing until it is read. */
  dates: ReminderDates | undefined;
  settings: ReminderSettings;
  apply: ReturnType<typeof useReminderChange>['apply'];
};

const LEAD_TITLE = 'فاصله یادآور پیش از پریود';
/**
 * Zero must stay out of this list: the pick below takes a falsy number for "nothing found".
 */
const leadOptions = [1, 2, 3, 4, 5];

/** Reminders that are switched on by picking their time. */
export function TimedReminders({ group, dates, settings, apply }: Props) {
  // Undefined means no sheet, 'lead' the one for the days ahead, and a row the time sheet of that
  // row.
  const [open, setOpen] = useState<TimedRow | 'lead'>();
  // The row for the days ahead makes sense just while the reminder it shifts is on, so it comes
  // and goes with that switch.
  const hasLead = group.rows.some((row) => isPeriodSoon(row) && row.read(settings).enabled);
  const close = () => setOpen(undefined);
  // A suspended forecast has no dates to ring on, so the rows give way to an explanation. While
  // the dates are unread the rows are drawn as usual.
  if (group.rows.some(isPeriodSoon) && dates?.forecastStatus === 'suspended')
    return (
      <>
        <GroupLabel title={group.title} />
        <SettingsNote>
          در این حالت پیش‌بینی چرخه انجام نمی‌شود، برای همین یادآوری هم برایش نمی‌آید.
        </SettingsNote>
      </>
    );
  return (
    <>
      <GroupLabel title={group.title} />
      <SettingsCard>
        {group.rows.map((row, index) => (
          <LinkRow
            key={row.title}
            icon={row.icon}
            title={row.title}
            subtitle={subtitleOf(row, settings, dates)}
            divided={hasLead || index < group.rows.length - 1}
            onPress={() => setOpen(row)}
          />
        ))}
        {hasLead && (
          <LinkRow
            icon="clock"
            title={LEAD_TITLE}
            subtitle={leadDays(settings.periodSoonDays)}
            onPress={() => setOpen('lead')}
          />
        )}
      </SettingsCard>
      {open === 'lead' && (
        <OptionSheet
          title={LEAD_TITLE}
          options={leadOptions.map(leadDays)}
          value={leadDays(settings.periodSoonDays)}
          onPick={(text) => {
            // The sheet hands back the text she picked, so the number is found by formatting each
            // option again. This needs leadDays to give a different text for each.
            const periodSoonDays = leadOptions.find((days) => leadDays(days) === text);
            if (periodSoonDays) apply((current) => ({ ...current, periodSoonDays }));
          }}
          onClose={close}
        />
      )}
      {open && open !== 'lead' && (
        <OptionSheet
          title={open.title}
          options={['خاموش', ...reminderTimes.map(formatReminderTime)]}
          value={timeOf(open.read(settings))}
          opensAt={formatReminderTime(open.read(settings))}
          onPick={(text) => apply((current) => withTime(current, open, text))}
          onClose={close}
        />
      )}
    </>
  );
}

/**
 * Builds, for a lead of 2 days at 09:00, the lead text followed by the time. The remark that no
 * date is known needs three things: the dates were read, the row depends on one, and that one is
 * missing. A daily reminder without a date function thus never gets it.
 */
function subtitleOf(row: TimedRow, settings: ReminderSettings, dates?: ReminderDates): string {
  const setting = row.read(settings);
  const time = timeOf(setting);
  // The lead and the date don't matter while the reminder is off.
  if (!setting.enabled) return time;
  const when = isPeriodSoon(row) ? `${leadDays(settings.periodSoonDays)}، ${time}` : time;
  const hasNoDate = dates && row.date && !row.date(dates);
  return hasNoDate ? `${when} · فعلاً تاریخ مشخصی نداریم` : when;
}

/** "Off" keeps the time for the next time it is switched on. */
function withTime(settings: ReminderSettings, row: TimedRow, text: string): ReminderSettings {
  // The "off" option matches no time, so this is undefined. Spreading undefined adds nothing,
  // which leaves the old hour and minute in place while enabled becomes false.
  const time = reminderTimes.find((option) => formatReminderTime(option) === text);
  return row.write(settings, { ...row.read(settings), ...time, enabled: time !== undefined });
}
