/*
 * Draws an open conversation: a bar, a scrolling list of messages, and a foot with the composer
 * and the emergency line. Data and operations come in through one conversation object, so no
 * message state is kept here; the two refs serve scrolling. That object decides what the scroll
 * area holds: a loading state, a setup notice, a greeting, or the messages followed by the pending
 * text, an urgent reply, an error and suggestions. Taps on an answer's actions and on its used
 * information go up to the parent, while sending, rating and retrying go straight to the
 * conversation.
 */
import type { AssistantAction, AssistantMessage } from 'domain/api/assistant';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Chip } from '@/core/widgets/inputs/Chip';
import { ReadingState } from '@/core/widgets/ReadingState';
import { isSwitchedOff } from '../data/readiness';
import { AssistantSetup } from '../kit/AssistantSetup';
import { assistantStyles } from '../kit/assistantStyles';
import { Composer } from '../kit/Composer';
import { assistantDate, assistantDay } from '../kit/days';
import { Failure } from '../kit/Failure';
import { ConversationBar } from './ConversationBar';
import { EmergencyLine } from './EmergencyLine';
import { Greeting } from './Greeting';
import { MessageItem, UserBubble } from './MessageItem';
import type { ShownConversation } from './useConversation';

type Props = {
  conversation: ShownConversation;
  onAct: (action: AssistantAction, message: AssistantMessage) => void;
  onAsk: (message: AssistantMessage) => void;
  onMenu: () => void;
};

export function ChatView({ conversation, onAct, onAsk, onMenu }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  const scroll = useRef<ScrollView>(null);
  // Says whether the next scroll to the end is animated. A ref and not state, as changing it must
  // not cause a render.
  const isFollowing = useRef(false);
  const { inbox, thread, shown, pending, urgent, loading, busy, ready, error, text } = conversation;
  const { temporary, run, send } = conversation;
  // Undefined while nothing is shown, which is what chooses between greeting and date line, and
  // between the two placeholders of the composer.
  const [first] = shown;
  // Taken from the last shown message alone, so older suggestions go once something follows them.
  // While a request runs the list is empty, since these chips have no disabled state to hold back
  // a second send.
  const suggestions = busy ? [] : (shown.at(-1)?.suggestions ?? []);

  /** Moves on with every new message; a conversation that is opened starts at its end. */
  const toEnd = () => {
    // The flag still has its value from the previous call: opening 12 messages jumps to the end
    // with false, and the 13th then glides with true.
    scroll.current?.scrollToEnd({ animated: isFollowing.current });
    // With nothing shown it falls back to false, so messages that arrive afterwards are first
    // reached by a jump.
    isFollowing.current = shown.length > 0;
  };
  const rate = (messageId: string, feedback: 'helpful' | 'unhelpful') => {
    // A rating is stored under a thread id, so without a thread the tap does nothing.
    if (thread) run({ kind: 'feedback', threadId: thread.id, messageId, feedback });
  };

  // The loading state needs a missing inbox, so loading again with one present leaves the messages
  // in place. An urgent reply takes the place of the waiting line and also keeps the greeting
  // away.
  return (
    <View style={styles.fill}>
      <ConversationBar conversation={conversation} onMenu={onMenu} />
      <ScrollView
        ref={scroll}
        style={styles.fill}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={toEnd}
        contentContainerStyle={styles.content}
      >
        {loading && !inbox ? (
          <ReadingState loading loadingTitle="دریافت گفت‌وگوها" />
        ) : (
          inbox && !ready && <AssistantSetup disabled={isSwitchedOff(inbox)} />
        )}
        {ready && !first && !pending && !urgent && <Greeting conversation={conversation} />}
        {(first || pending) && (
          <AppText style={[assistant.caption, assistant.centred]}>
            {first ? dateLine(first.createdAt) : 'امروز'}
          </AppText>
        )}
        {shown.map((message) => (
          <MessageItem
            key={message.id}
            message={message}
            busy={busy}
            onAct={onAct}
            onAsk={onAsk}
            onRate={thread && !temporary ? rate : undefined}
          />
        ))}
        {pending && <UserBubble text={pending} />}
        {pending && !urgent && (
          <AppText aria-live="polite" style={assistant.caption}>
            در حال آماده‌کردن پاسخ…
          </AppText>
        )}
        {urgent && <MessageItem message={urgent} busy={false} onAct={onAct} onAsk={onAsk} />}
        {error && (
          <Failure
            text={error}
            action={{
              label: text.trim() ? 'تلاش دوباره' : 'تازه‌کردن',
              disabled: busy,
              onPress: conversation.retry,
            }}
          />
        )}
        {suggestions.length > 0 && (
          <View style={assistant.chips}>
            {suggestions.map((label) => (
              <Chip key={label} label={label} onPress={() => send(label)} />
            ))}
          </View>
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Composer
          value={text}
          onChangeText={conversation.write}
          onSubmit={() => send(text)}
          placeholder={first ? 'ادامه گفت‌وگو…' : 'سؤالت را بنویس…'}
          disabled={loading || !ready}
          busy={busy}
        />
        <EmergencyLine />
      </View>
    </View>
  );
}

/**
 * Puts the word for today before the date. The test compares displayed words, so the word here
 * must match the one from assistantDay letter for letter.
 */
function dateLine(moment: string): string {
  const isToday = assistantDay(moment) === 'امروز';
  return isToday ? `امروز، ${assistantDate(moment)}` : assistantDate(moment);
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    fill: { flex: 1 },
    content: { gap: spacing.lg, padding: spacing.xl },
    foot: {
      gap: spacing.xs,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
  });
