import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { useStore } from 'zustand';
import { markGuideTask } from '@/help/guide/guideStore';
import { conversationRepository } from '../data/conversationRepository';
import { isReady } from '../data/readiness';
import { type ConversationStart, createConversation, isTemporary, topicOf } from './conversation';

/** The conversation of one screen, read again whenever the screen comes into view. */
export function useConversation(address: ConversationStart) {
  const [start] = useState(address);
  const [store] = useState(() =>
    createConversation(conversationRepository, start, () => markGuideTask('ask-assistant')),
  );
  const state = useStore(store);
  useFocusEffect(
    useCallback(() => {
      store.getState().load();
    }, [store]),
  );
  const { thread, inbox } = state;
  const temporary = isTemporary(start, state);
  return {
    ...state,
    temporary,
    topic: topicOf(start, thread),
    shown: temporary ? state.messages : (thread?.messages ?? []),
    ready: isReady(inbox),
  };
}

export type ShownConversation = ReturnType<typeof useConversation>;
