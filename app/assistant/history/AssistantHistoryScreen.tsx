import type { AssistantThreadSummary } from 'domain/api/assistant';
import { normalizeAssistantText } from 'domain/assistant/text';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { ReadingSearch } from '@/core/widgets/inputs/ReadingSearch';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { ReadingState } from '@/core/widgets/ReadingState';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { useAssistantInbox } from '../data/useAssistantInbox';
import { assistantStyles } from '../kit/assistantStyles';
import { InboxState } from '../kit/InboxState';
import { leaveAssistant } from '../kit/leaveAssistant';
import { ThreadRow } from '../kit/ThreadRow';
import { HistoryTabs } from './HistoryTabs';
import { historyFilters } from './historyFilters';

const textOf = ({ title, preview }: AssistantThreadSummary) =>
  normalizeAssistantText(`${title} ${preview}`);

/** All her kept conversations. */
export function AssistantHistoryScreen() {
  const params = useLocalSearchParams<{ filter?: string }>();
  const assistant = useThemedStyles(assistantStyles);
  const { data: inbox, error, loading, loadedAt, refresh } = useAssistantInbox();
  const [search, setSearch] = useState('');
  const [filterId, setFilterId] = useState(params.filter);
  const filter = historyFilters.find(({ id }) => id === filterId) ?? historyFilters[0];
  const wanted = normalizeAssistantText(search);
  const threads = (inbox?.threads ?? []).filter(
    (thread) => filter.admits(thread) && textOf(thread).includes(wanted),
  );

  return (
    <JournalFrame>
      <JournalHeader
        title="گفت‌وگوها"
        onClose={leaveAssistant}
        actions={
          <JournalIcon
            icon="add"
            label="گفت‌وگوی تازه"
            onPress={() => router.push('/(app)/new-chat')}
          />
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={assistant.content}>
        <View style={assistant.block}>
          <ReadingSearch
            label="جست‌وجو در گفت‌وگوها"
            placeholder="پیدا کردن یک گفت‌وگو"
            query={search}
            onChange={setSearch}
          />
        </View>
        <HistoryTabs selected={filter.id} onSelect={setFilterId} />
        {error || !inbox || (loading && threads.length === 0) ? (
          <InboxState error={error} onRetry={refresh} />
        ) : threads.length > 0 ? (
          <SettingsCard>
            {threads.map((thread, index) => (
              <ThreadRow
                key={thread.id}
                thread={thread}
                now={loadedAt}
                divided={index < threads.length - 1}
              />
            ))}
          </SettingsCard>
        ) : (
          <ReadingState
            title={search ? 'گفت‌وگویی با این عبارت پیدا نشد.' : filter.empty}
            detail=""
          />
        )}
      </ScrollView>
    </JournalFrame>
  );
}
