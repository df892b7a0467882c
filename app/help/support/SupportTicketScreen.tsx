import type { SupportTicket } from 'domain/api/support';
import { isSupportMessage, supportLimits, supportTopicTitle } from 'domain/support';
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { useAction } from '@/core/loading/useAction';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { ReadingState } from '@/core/widgets/ReadingState';
import { EmergencyNote } from '../EmergencyNote';
import { MessageBubble } from './MessageBubble';
import { supportError } from './supportError';
import { supportRepository } from './supportRepository';
import { ticketNumber, ticketStatus } from './ticketStatus';

export function SupportTicketScreen() {
  const { id = '', created } = useLocalSearchParams<{ id?: string; created?: string }>();
  const load = useCallback(() => supportRepository.ticket(id), [id]);
  const { data, loading, retry } = useReadingResource(load);
  const [changed, setChanged] = useState<SupportTicket>();
  const ticket = changed?.id === id ? changed : data;
  const [text, setText] = useState('');
  const leave = useEditorExit(text.trim() !== '', leaveScreen);
  return (
    <JournalFrame>
      <JournalHeader
        title={ticket ? `درخواست ${ticketNumber(ticket.number)}` : 'درخواست پشتیبانی'}
        onClose={leave}
      />
      {ticket ? (
        <Thread
          ticket={ticket}
          isNew={Boolean(created)}
          onChange={setChanged}
          text={text}
          onText={setText}
        />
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
  /** Her answer, not sent yet. */
  text: string;
  onText: (text: string) => void;
};

function Thread({ ticket, isNew, onChange, text, onText }: ThreadProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const scroll = useRef<ScrollView>(null);
  const [isClosing, setClosing] = useState(false);
  const { busy, failure, failed, run } = useAction();
  const { id, number, topic, status, messages } = ticket;
  const { label, hint } = ticketStatus(ticket);

  const show = (changed: SupportTicket) => {
    onChange(changed);
    setTimeout(() => scroll.current?.scrollToEnd(), 50);
  };
  const reply = () =>
    run(async () => {
      setClosing(false);
      show(await supportRepository.reply(id, text));
      onText('');
    });
  const close = () =>
    run(async () => {
      setClosing(true);
      show(await supportRepository.close(id));
    });

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {isNew && (
        <View aria-live="polite" style={styles.notice}>
          <Icon name="chosen" size={20} color={colors.home.sageInk} />
          <AppText style={styles.noticeText}>{`پیامت با شمارهٔ ${number} فرستاده شد.`}</AppText>
        </View>
      )}
      <View>
        <AppText role="heading" weight="bold" style={styles.topic}>
          {supportTopicTitle(topic)}
        </AppText>
        <AppText style={styles.muted}>{label}</AppText>
      </View>
      {messages.map((message) => (
        <MessageBubble key={message.id} message={message} />
      ))}
      <AppText style={[styles.muted, styles.centred]}>{hint}</AppText>
      <EmergencyNote />
      <TextField
        message
        label="نوشتن جواب"
        placeholder="جوابت را بنویس"
        value={text}
        onChangeText={onText}
        editable={!busy}
        maxLength={supportLimits.body.max}
      />
      {failed && (
        <AppText role="alert" style={styles.error}>
          {supportError(failure)}
        </AppText>
      )}
      <JournalButton
        label={busy && !isClosing ? 'در حال فرستادن' : 'فرستادن جواب'}
        disabled={busy || !isSupportMessage(text)}
        onPress={() => reply()}
      />
      {status !== 'closed' && (
        <JournalButton
          secondary
          label={busy && isClosing ? 'در حال بستن' : 'مشکلم حل شد'}
          disabled={busy}
          onPress={() => close()}
        />
      )}
    </ScrollView>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.md, padding: spacing.xl, paddingBottom: spacing.xxl },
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
