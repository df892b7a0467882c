/*
 * Takes a reader's verdict on an article in up to three cards, chosen by what is held in choice. A
 * yes is sent at once and leads to the thanks; a no first asks for a reason and is sent together
 * with it. After a no, the last card also offers support and, where it is allowed, the assistant.
 */
import type { HelpFeedbackRequest } from 'domain/api/support';
import { type FeedbackReason, feedbackReasons } from 'domain/help';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Card } from '@/core/widgets/Card';
import { Icon, type IconName } from '@/core/widgets/icons';
import { useMayAsk } from '@/guide/openHelp';
import { helpRepository } from '../helpRepository';

/**
 * Object.entries types its keys as plain strings, hence the cast. The buttons follow the order of
 * the entries.
 */
const reasons = Object.entries(feedbackReasons) as [FeedbackReason, string][];

/** Asks once whether the article helped. */
export function FeedbackBox({ id }: { id: string }) {
  const styles = useThemedStyles(sheet);
  // Undefined means not answered yet. A no without a reason is a step in between that lives only
  // here: if she leaves at that point, nothing has been sent.
  const [choice, setChoice] = useState<HelpFeedbackRequest>();
  // Changes the words of the last card only. The choice stays as it is, so a failure doesn't bring
  // the question back.
  const [failed, setFailed] = useState(false);
  const send = (feedback: HelpFeedbackRequest) => {
    // She is thanked at once; only a failure is worth another word.
    setChoice(feedback);
    // The promise isn't awaited, so its rejection has to be caught here or it would go unhandled.
    helpRepository.feedback(id, feedback).catch(() => setFailed(true));
  };

  // This test comes first because the ones below read fields of choice. Yes goes through send,
  // while no only sets the choice and so opens the next card.
  if (!choice)
    return (
      <Card>
        <AppText weight="semibold" style={styles.text}>
          این راهنما به دردت خورد؟
        </AppText>
        <View style={styles.votes}>
          <VoteButton icon="check" label="بله" onPress={() => send({ helpful: true })} />
          <VoteButton icon="close" label="نه" onPress={() => setChoice({ helpful: false })} />
        </View>
      </Card>
    );
  // Pressing a reason sends a whole new object, for example helpful false with that reason, which
  // makes this test fail on the next render and moves on to the thanks.
  if (!choice.helpful && !choice.reason)
    return (
      <Card>
        <AppText weight="semibold" style={styles.text}>
          چه چیزی کم بود؟
        </AppText>
        {reasons.map(([reason, label]) => (
          <JournalButton
            key={reason}
            secondary
            label={label}
            onPress={() => send({ helpful: false, reason })}
          />
        ))}
      </Card>
    );
  // Chosen even when sending fails; the card then shows the failure in its place.
  const thanks = choice.helpful ? 'ممنون که گفتی.' : 'ممنون. این نظر به بهتر شدن متن کمک می‌کند.';
  return (
    <Card>
      <View style={styles.answer}>
        {choice.helpful && <Icon name="chosen" size={20} />}
        <AppText aria-live="polite" weight="semibold" style={styles.text}>
          {failed ? 'نظرت ثبت نشد. اتصال را بررسی کن.' : thanks}
        </AppText>
      </View>
      {!choice.helpful && <OtherWays id={id} />}
    </Card>
  );
}

type VoteProps = { icon: IconName; label: string; onPress: () => void };

/**
 * Both votes look alike and differ only in icon, label and what a press does.
 */
function VoteButton({ icon, label, onPress }: VoteProps) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <BaseButton
      label={label}
      icon={<Icon name={icon} size={20} />}
      onPress={onPress}
      ink={home.ink}
      style={styles.vote}
      labelStyle={readingTypography.body}
    />
  );
}

/**
 * Shown after a no whether or not the feedback arrived. The article's id goes along to support as
 * helpId, while the assistant gets only the topic.
 */
function OtherWays({ id }: { id: string }) {
  const styles = useThemedStyles(sheet);
  // False for a companion and during setup unless the messages screen is allowed there, and
  // whenever the assistant feature is off. The support button doesn't depend on it.
  const mayAsk = useMayAsk();
  return (
    <>
      <AppText style={styles.muted}>اگر هنوز گیر کرده‌ای، این راه‌ها هم هست:</AppText>
      <JournalButton
        label="پیام به پشتیبانی"
        onPress={() => router.push({ pathname: '/(app)/support-new', params: { helpId: id } })}
      />
      {mayAsk && (
        <JournalButton
          secondary
          label="از دستیار کلوا بپرس"
          onPress={() => router.push({ pathname: '/(app)/conversation', params: { topic: 'app' } })}
        />
      )}
    </>
  );
}

/**
 * In the votes row, flex 1 gives both buttons the same width. The text may shrink, so that a long
 * answer wraps beside the icon instead of pushing past the card.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    votes: { flexDirection: 'row-reverse', gap: spacing.md },
    vote: {
      minHeight: 48,
      flex: 1,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
    },
    answer: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    text: { ...readingTypography.body, flexShrink: 1, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
  });
