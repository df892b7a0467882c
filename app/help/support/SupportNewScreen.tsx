import {
  isSupportMessage,
  isSupportTopic,
  type SupportTopic,
  supportLimits,
  supportTopics,
} from 'domain/support';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { supportDevice } from '@/core/backend/appDevice';
import { pushRepository } from '@/core/backend/pushRepository';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { useAction } from '@/core/loading/useAction';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { useMoveOn } from '@/core/navigation/useMoveOn';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { LengthCounter } from '@/core/widgets/inputs/LengthCounter';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { useGuide } from '@/guide/guideStore';
import { ArticleRows } from '../ArticleRows';
import { EmergencyNote } from '../EmergencyNote';
import { helpRepository } from '../helpRepository';
import { suggestedHelp, topicOf } from './suggestions';
import { supportError } from './supportError';
import { supportRepository } from './supportRepository';
import { TopicChips } from './TopicChips';

/** The answer can then be announced on this phone. */
const allowAnnouncement = () =>
  pushRepository
    .requestPermission()
    .then(pushRepository.sync)
    .catch(() => {});

export function SupportNewScreen() {
  const params = useLocalSearchParams<{ topic?: string; helpId?: string }>();
  const styles = useThemedStyles(sheet);
  const { data: articles = [] } = useReadingResource(helpRepository.catalog);
  const [chosen, setChosen] = useState(isSupportTopic(params.topic) ? params.topic : undefined);
  const [body, setBody] = useState('');
  const [sent, setSent] = useState(false);
  const { busy, failure, failed, run } = useAction();
  const moveOn = useMoveOn();
  const sending = busy || sent;
  const topic = chosen ?? topicOf(articles.find(({ id }) => id === params.helpId));
  const suggestions = topic ? suggestedHelp(articles, topic, body) : [];
  const { length } = body.trim();
  const leave = useEditorExit(length > 0 && !sent, leaveScreen);

  const send = (topic: SupportTopic) =>
    run(async () => {
      const { viewedHelp } = useGuide.getState();
      const ticket = { topic, body, device: supportDevice(), viewedHelp };
      const { id } = await supportRepository.create(ticket);
      allowAnnouncement();
      setSent(true);
      moveOn(() =>
        router.replace({ pathname: '/(app)/support-ticket', params: { id, created: '1' } }),
      );
    });

  return (
    <JournalPage title="پیام به پشتیبانی" onClose={leave} style={styles.content}>
      <AppText role="heading" weight="bold" style={styles.heading}>
        موضوع چیست؟
      </AppText>
      <TopicChips selected={topic} onSelect={setChosen} />
      {!topic && (
        <AppText style={styles.muted}>
          یک موضوع انتخاب کن تا راهنماهای مرتبط و کادر پیام نشان داده شود.
        </AppText>
      )}
      {suggestions.length > 0 && (
        <View style={styles.suggestions}>
          <AppText role="heading" weight="bold" style={styles.inset}>
            شاید جوابت اینجا باشد
          </AppText>
          <ArticleRows articles={suggestions} />
        </View>
      )}
      {topic && (
        <>
          <AppText role="heading" weight="bold" style={styles.heading}>
            مشکل را بنویس
          </AppText>
          <AppText style={styles.muted}>{supportTopics[topic].hint}</AppText>
          <TextField
            message
            label="متن پیام به پشتیبانی"
            placeholder="در کدام صفحه بودی، چه کردی و چه دیدی؟"
            value={body}
            onChangeText={setBody}
            editable={!sending}
            maxLength={supportLimits.body.max}
          />
          <LengthCounter length={body.length} max={supportLimits.body.max} />
          <View style={styles.box}>
            <AppText style={styles.boxText}>
              رمز، کد تأیید، شمارهٔ کارت بانکی و جزئیات سلامتی را که برای حل مشکل لازم نیست ننویس.
            </AppText>
            <AppText style={styles.boxText}>
              نسخهٔ برنامه و نوع گوشی همراه پیام فرستاده می‌شود. اگر پیش از این راهنمایی را خوانده‌ای،
              نامش هم فرستاده می‌شود.
            </AppText>
          </View>
          <EmergencyNote />
          {failed && (
            <AppText role="alert" style={styles.error}>
              {supportError(failure)}
            </AppText>
          )}
          <JournalButton
            label={sending ? 'در حال فرستادن' : 'فرستادن'}
            disabled={sending || !isSupportMessage(body)}
            onPress={() => send(topic)}
          />
          {length > 0 && length < supportLimits.body.min && (
            <AppText style={styles.muted}>کمی بیشتر توضیح بده تا بتوانیم کمک کنیم.</AppText>
          )}
        </>
      )}
    </JournalPage>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.md, padding: spacing.xl, paddingBottom: spacing.xxl },
    heading: { ...readingTypography.heading, marginTop: spacing.md, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
    // The card of articles brings the page's inset along.
    suggestions: { marginTop: spacing.md, marginHorizontal: -spacing.xl },
    inset: { ...readingTypography.heading, marginHorizontal: spacing.xl, color: home.ink },
    box: {
      gap: spacing.sm,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: home.lilacSoft,
    },
    boxText: { ...readingTypography.caption, color: home.ink },
    error: { ...readingTypography.body, color: danger },
  });
