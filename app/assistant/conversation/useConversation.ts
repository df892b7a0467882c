import { tehranDateKey } from 'domain/dateKeys';
import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { useLife } from '@/cycle/data/useLife';
import { markGuideTask } from '@/guide/guideStore';
import { takeAsked } from '../asked';
import { conversationRepository } from '../data/conversationRepository';
import { isReady } from '../data/readiness';
import { type ConversationStart, createConversation, isTemporary, topicOf } from './conversation';

/** The conversation of one screen, read again whenever the screen comes into view. */
export function useConversation(address: ConversationStart) {
  const [start] = useState(address);
  const life = useLife({ data: cycleJournalRepository.known(), today: tehranDateKey() });
  const [store] = useState(() =>
    createConversation(conversationRepository, start, {
      asked: takeAsked(start.prompt),
      maternity: life?.maternity,
      onAnswered: () => markGuideTask('ask-assistant'),
    }),
  );
  const state = useStore(store);
  useFocusEffect(
    useCallback(() => {
      store.getState().load();
    }, [store]),
  );
  const { thread, inbox } = state;
  const temporary = isTemporary(start, state);
  const shown = temporary ? state.messages : (thread?.messages ?? []);

  // A browser that opens the address again shows the conversation and doesn't ask once more.
  const navigation = useNavigation<{ setParams: (params: ConversationStart) => void }>();
  const hasBegun = shown.length > 0;
  const keptId = thread?.id;
  useEffect(() => {
    if (hasBegun) navigation.setParams({ id: keptId, prompt: undefined });
  }, [navigation, hasBegun, keptId]);

  return {
    ...state,
    temporary,
    topic: topicOf(start, thread),
    shown,
    ready: isReady(inbox),
  };
}

export type ShownConversation = ReturnType<typeof useConversation>;
