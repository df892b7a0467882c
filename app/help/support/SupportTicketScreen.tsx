import type { SupportTicket } from 'domain/api/support';
import { isSupportMessage, supportLimits, supportTopics } from 'domain/support';
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { JournalButton } from '@/core/journal/JournalButton';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import type { Palette } from '@/core/palettes';
import { TextField } from '@/core/TextField';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { useReadingResource } from '@/core/useReadingResource';
import { ReadingState } from '@/library/ReadingState';
import { useKeyboardInset } from '@/platform/keyboard';
import { MessageBubble } from './MessageBubble';
import { supportError } from './supportError';
import { supportRepository } from './supportRepository';
import { ticketStatus } from './ticketStatus';

/** One conversation with support. */
export function SupportTicketScreen() {
  const { id = '', created } = useLocalSearchParams<{ id?: string; created?: string }>();
  const load = useCallback(() => supportRepository.ticket(id), [id]);
  const { data, loading, retry } = useReadingResource(load);
  const [changed, setChanged] = useState<SupportTicket>();
  const ticket = changed?.id === id ? changed : data;
  return (
    <JournalFrame>
      <JournalHeader title={ticket ? `درخواست #${ticket.number}` : 'درخواست پشتیبانی'} />
      {ticket ? (
        <Thread ticket={ticket} isNew={Boolean(created)} onChange={setChanged} />
      ) : (
        <ReadingState
          loading={loading}
          error
          onRetry={retry}
          loadingTitle="در حال دریافت درخواست"
          errorTitle="درخواست باز نشد"
          errorDetail="اتصال اینترنت را بررسی کن."
        />
      )}
    </JournalFrame>
  );
}

type ThreadProps = {
  ticket: SupportTicket;
  isNew: boolean;
  onChange: (ticket: SupportTicket) => void;
};

function Thread({ ticket, isNew, onChange }: ThreadProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const keyboard = useKeyboardInset();
  const scroll = useRef<ScrollView>(null);
  const [text, setText] = useState('');
  const [busy, setBusy] = useState<'reply' | 'close'>();
  const [error, setError] = useState<string>();
  const { id, number, topic, status, messages } = ticket;

  const run = async (action: 'reply' | 'close') => {
    if (busy) return;
    setBusy(action);
    setError(undefined);
    try {
      onChange(
        await (action === 'reply'
          ? supportRepository.reply(id, text)
          : supportRepository.close(id)),
      );
      if (action === 'reply') setText('');
      setTimeout(() => scroll.current?.scrollToEnd(), 50);
    } catch (failure) {
      setError(supportError(failure));
    }
    setBusy(undefined);
  };

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: spacing.xxl + keyboard }]}
    >
      {isNew && (
        <View aria-live="polite" style={styles.notice}>
          <Icon name="chosen" size={20} color={colors.home.sageInk} />
          <AppText style={styles.noticeText}>{`پیامت با شمارهٔ ${number} فرستاده شد.`}</AppText>
        </View>
      )}
      <View>
        <AppText role="heading" weight="bold" style={styles.topic}>
          {supportTopics[topic].title}
        </AppText>
        <AppText style={styles.muted}>{ticketStatus[status].label}</AppText>
      </View>
      {messages.map((message) => (
        <MessageBubble key={message.id} message={message} />
      ))}
      <AppText style={[styles.muted, styles.centred]}>{ticketStatus[status].hint}</AppText>
      <TextField
        message
        label="نوشتن جواب"
        placeholder="جوابت را بنویس"
        value={text}
        onChangeText={setText}
        maxLength={supportLimits.body.max}
      />
      {error && (
        <AppText role="alert" style={styles.error}>
          {error}
        </AppText>
      )}
      <JournalButton
        label={busy === 'reply' ? 'در حال فرستادن' : 'فرستادن جواب'}
        busy={busy === 'reply'}
        disabled={!isSupportMessage(text) || busy !== undefined}
        onPress={() => void run('reply')}
      />
      {status !== 'closed' && (
        <JournalButton
          secondary
          label={busy === 'close' ? 'در حال بستن' : 'مشکلم حل شد'}
          busy={busy === 'close'}
          disabled={busy !== undefined}
          onPress={() => void run('close')}
        />
      )}
    </ScrollView>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.md, padding: spacing.xl },
    notice: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: home.sageSoft,
    },
    noticeText: { ...readingTypography.body, flex: 1, color: home.ink },
    topic: { ...readingTypography.heading, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
    centred: { textAlign: 'center' },
    error: { ...readingTypography.body, color: danger },
  });
