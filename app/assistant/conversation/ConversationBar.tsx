/*
 * Draws the head of a conversation: the way back, the logo, two lines of text and the button for
 * the options. It keeps no state; the words follow from the conversation at each render, and
 * opening the menu is left to the parent.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { leaveAssistant } from '../kit/leaveAssistant';
import type { ShownConversation } from './useConversation';

type Props = { conversation: ShownConversation; onMenu: () => void };

/** Names the conversation and says whether it is kept. */
export function ConversationBar({ conversation, onMenu }: Props) {
  const styles = useThemedStyles(sheet);
  // The title is chosen in three steps: fixed words for a temporary conversation, else the
  // thread's title, else the topic's title while there is no thread. Null and undefined fall
  // through, but an empty title would be shown as it is.
  const { temporary, thread, topic, busy } = conversation;
  // The options are off while a request runs, so the menu is not opened over a change under way.
  // The way back stays open.
  return (
    <View style={styles.bar}>
      <ReadingIconButton icon="back" label="بازگشت" onPress={leaveAssistant} />
      <BrandLogo size="small" />
      <View style={styles.titles}>
        <AppText role="heading" weight="semibold" numberOfLines={1} style={styles.title}>
          {temporary ? 'گفت‌وگوی موقت' : (thread?.title ?? topic.title)}
        </AppText>
        <AppText numberOfLines={1} style={styles.subtitle}>
          {temporary ? 'بدون ثبت در تاریخچه' : 'دستیار کلوا'}
        </AppText>
      </View>
      <ReadingIconButton icon="options" label="گزینه‌های گفت‌وگو" disabled={busy} onPress={onMenu} />
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    bar: {
      minHeight: 60,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: home.line,
    },
    titles: { flex: 1 },
    title: { ...readingTypography.body, color: home.ink },
    subtitle: { ...readingTypography.caption, color: home.muted },
  });
