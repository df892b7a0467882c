/*
 * Loads the conversation named by the route and decides what lies on the screen: the chat or the
 * visit note, with the menu and the sheet on used information above them. Its state says what is
 * open, with undefined or false for closed. Chat, note page and menu share one conversation
 * object, so a change made in one reaches the others.
 */
import type { AssistantAction, AssistantMessage } from 'domain/api/assistant';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { ChatView } from './ChatView';
import type { ConversationStart } from './conversation';
import { openAction } from './openAction';
import { savedNote, type VisitNote } from './savedNote';
import { ThreadMenu } from './ThreadMenu';
import { UsedInformation } from './UsedInformation';
import { useConversation } from './useConversation';
import { VisitNotePage } from './VisitNotePage';

/** Where she talks with the assistant. */
export function ConversationScreen() {
  const conversation = useConversation(useLocalSearchParams<ConversationStart>());
  const [note, setNote] = useState<VisitNote>();
  const [menu, setMenu] = useState(false);
  /** The answer about which she asks what it rests on. */
  const [asked, setAsked] = useState<AssistantMessage>();
  const { thread } = conversation;

  const act = (action: AssistantAction, { id }: AssistantMessage) => {
    // Saving a document is the one action handled here, and it merely opens the note page; storing
    // waits for her confirmation there.
    if (action.kind !== 'save_document') return openAction(action);
    // A saved note opens with the document kept by the thread, or with the action's text if that
    // document is missing or empty. A draft takes the action's text directly.
    const { completed: saved = false, text = '' } = action;
    setNote({
      messageId: id,
      actionId: action.id,
      text: (saved && thread?.document) || text,
      saved,
    });
  };

  // The note replaces the chat instead of covering it, so on closing the chat mounts anew and
  // starts at its end.
  return (
    <JournalFrame>
      {note ? (
        <VisitNotePage conversation={conversation} note={note} onClose={() => setNote(undefined)} />
      ) : (
        <ChatView
          conversation={conversation}
          onAct={act}
          onAsk={setAsked}
          onMenu={() => setMenu(true)}
        />
      )}
      {menu && (
        <ThreadMenu
          conversation={conversation}
          onNote={() => setNote(thread && savedNote(thread))}
          onClose={() => setMenu(false)}
        />
      )}
      {asked && (
        <UsedInformation
          message={asked}
          temporary={conversation.temporary}
          onClose={() => setAsked(undefined)}
        />
      )}
    </JournalFrame>
  );
}
