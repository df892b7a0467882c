/*
 * Lists the bundled questions in titled groups, one card per group, followed by ways to get more
 * help. Which answer is open is kept here and not in the rows, so at most one id is open across
 * all groups.
 */
import { router } from 'expo-router';
import { Fragment, useState } from 'react';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { EmergencyNote } from '../EmergencyNote';
import { HelpHero } from '../HelpHero';
import { MoreHelp } from '../MoreHelp';
import { FaqRow } from './FaqRow';
import { faqGroups } from './faqGroups';

/** The short answers; they come with the app and need no connection. */
export function FaqScreen() {
  // The id of the open entry, undefined at first and after closing it. Ids must differ between
  // groups too, or two rows would open together.
  const [expanded, setExpanded] = useState<string>();
  // Pressing the open row closes it, while pressing another moves the id there. The last row is
  // judged within its own group.
  return (
    <JournalPage title="سؤالات متداول">
      <HelpHero
        icon="help"
        title="سؤالات متداول"
        text="سؤال‌هایی که بیشتر از همه پرسیده می‌شوند. روی هر کدام بزن تا جوابش باز شود."
      />
      {faqGroups.map(({ title, entries }) => (
        <Fragment key={title}>
          <GroupLabel title={title} />
          <SettingsCard>
            {entries.map((entry, index) => (
              <FaqRow
                key={entry.id}
                entry={entry}
                expanded={entry.id === expanded}
                last={index === entries.length - 1}
                onToggle={() => setExpanded(entry.id === expanded ? undefined : entry.id)}
              />
            ))}
          </SettingsCard>
        </Fragment>
      ))}
      <MoreHelp
        ways={[
          { label: 'پیام به پشتیبانی', onPress: () => router.push('/(app)/support-new') },
          { label: 'جست‌وجو در راهنما', onPress: () => router.push('/(app)/help') },
        ]}
      />
      <EmergencyNote />
    </JournalPage>
  );
}
