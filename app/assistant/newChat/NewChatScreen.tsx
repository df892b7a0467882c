/*
 * Lists the topics a conversation can start from, narrowed by a search text and one of three
 * filters. Both live in local state, and the visible list is worked out from them on each render
 * instead of being stored. Picking a topic, or the row for a question of her own, goes through
 * `open`, which adds the inbox and the route's `temporary` flag before calling `openConversation`.
 * The inbox also decides whether the topic rows can be pressed.
 */
import { type AssistantJourney, assistantJourneys } from 'domain/assistant/journeys';
import { normalizeAssistantText } from 'domain/assistant/text';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Chip } from '@/core/widgets/inputs/Chip';
import { ReadingSearch } from '@/core/widgets/inputs/ReadingSearch';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { offersJourneys } from '../data/readiness';
import { useAssistantInbox } from '../data/useAssistantInbox';
import { assistantStyles } from '../kit/assistantStyles';
import { ListRow } from '../kit/ListRow';
import { leaveAssistant } from '../kit/leaveAssistant';
import { journeyStart, openConversation } from '../openConversation';

/**
 * A journey's `query` is what divides them: one without it is daily, one with it is learning, so
 * each journey passes `all` and exactly one of the others. The list sits outside the component
 * because the selected filter is recognised by object identity; entries rebuilt on each render
 * would no longer match the one kept in state.
 */
const filters = [
  { id: 'all', label: 'همه', admits: () => true },
  { id: 'daily', label: 'کارهای روزمره', admits: ({ query }: AssistantJourney) => !query },
  { id: 'learning', label: 'آموزش', admits: ({ query }: AssistantJourney) => Boolean(query) },
] as const;

/** Where she picks what to talk about. */
export function NewChatScreen() {
  // Route params arrive as text. Only `1` asks for a temporary conversation; another value or none
  // becomes undefined in `open`, not `false`.
  const params = useLocalSearchParams<{ temporary?: string }>();
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  // Undefined until the data is there. The note about step-by-step topics waits for a loaded
  // inbox, so it doesn't flash up while loading.
  const { data: inbox } = useAssistantInbox();
  const [search, setSearch] = useState('');
  // Holds the filter object itself, so its `admits` can be called directly. The first entry, which
  // admits everything, is the starting choice.
  const [filter, setFilter] = useState<(typeof filters)[number]>(filters[0]);
  // Search text and titles pass through the same normalisation, so differences it evens out can't
  // hide a match. An empty result is contained in every title, so with no search the filter alone
  // decides.
  const wanted = normalizeAssistantText(search);
  const journeys = assistantJourneys.filter(
    (journey) => filter.admits(journey) && normalizeAssistantText(journey.title).includes(wanted),
  );

  /** Replaces this screen: on her way back from the conversation there is nothing to pick. */
  const open = (start: Parameters<typeof openConversation>[0]) =>
    openConversation(start, inbox, {
      temporary: params.temporary === '1' || undefined,
      replace: true,
    });

  // The introduction and the row for her own question show only while `wanted` is empty, so
  // results move up as soon as she searches. `handled` lets a tap on a row count while the
  // keyboard is open, instead of being spent on closing it. Numbers follow the visible list and
  // not the full one: if only the fifth journey matches, it reads `01`. The last visible row gets
  // no divider, and an empty list is replaced by a hint to shorten the search.
  return (
    <JournalFrame>
      <JournalHeader title="گفت‌وگوی تازه" onClose={leaveAssistant} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={assistant.content}>
        {wanted === '' && (
          <>
            <JournalIntro
              title="از کجا شروع کنیم؟"
              subtitle="موضوع را انتخاب کن یا سؤال خودت را بنویس."
            />
            <SettingsCard>
              <ListRow
                lead={<Icon name="edit" size={22} color={home.accent} />}
                title="سؤال خودم را می‌نویسم"
                onPress={() => open({ topic: 'general' })}
              />
            </SettingsCard>
            <GroupLabel title="موضوع‌های گفت‌وگو" />
          </>
        )}
        <View style={assistant.block}>
          <ReadingSearch
            label="جست‌وجوی موضوع گفت‌وگو"
            placeholder="موضوعی مثل خواب یا ثبت علائم"
            query={search}
            onChange={setSearch}
          />
          <View style={assistant.chips}>
            {filters.map((one) => (
              <Chip
                key={one.id}
                label={one.label}
                chosen={one === filter}
                onPress={() => setFilter(one)}
              />
            ))}
          </View>
        </View>
        {inbox && !offersJourneys(inbox) && (
          <SettingsNote>
            گفت‌وگوهای مرحله‌ای پس از به‌روزرسانی سرور فعال می‌شوند. فعلاً می‌توانی سؤال خودت را بنویسی.
          </SettingsNote>
        )}
        {journeys.length > 0 ? (
          <SettingsCard>
            {journeys.map(({ id, title, query }, index) => (
              <ListRow
                key={id}
                lead={
                  <AppText weight="medium" style={assistant.caption}>
                    {String(index + 1).padStart(2, '0')}
                  </AppText>
                }
                title={title}
                detail={
                  query
                    ? 'انتخاب مسیر مطالعه، مرور ثبت‌ها یا یادداشت ویزیت'
                    : 'گفت‌وگوی مرحله‌ای با انتخاب خودت'
                }
                label={`شروع موضوع ${title}`}
                disabled={!offersJourneys(inbox)}
                divided={index < journeys.length - 1}
                onPress={() => open(journeyStart(id))}
              />
            ))}
          </SettingsCard>
        ) : (
          <SettingsNote>موضوعی پیدا نشد. عبارت کوتاه‌تری بنویس.</SettingsNote>
        )}
        <SettingsNote>انتخاب موضوع، وضعیت سلامت یا حالت برنامه‌ات را تغییر نمی‌دهد.</SettingsNote>
      </ScrollView>
    </JournalFrame>
  );
}
