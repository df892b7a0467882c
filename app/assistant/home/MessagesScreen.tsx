import type { AssistantThreadSummary } from 'domain/api/assistant';
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { Icon } from '@/core/widgets/icons';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { GuideTip } from '@/guide/GuideTip';
import { useKeyboardInset } from '@/platform/keyboard';
import { isReady, isSwitchedOff } from '../data/readiness';
import { useAssistantInbox } from '../data/useAssistantInbox';
import { AssistantSetup } from '../kit/AssistantSetup';
import { assistantStyles } from '../kit/assistantStyles';
import { Composer } from '../kit/Composer';
import { InboxState } from '../kit/InboxState';
import { ThreadRow } from '../kit/ThreadRow';
import { AssistantInvitations } from '../offers/AssistantInvitations';
import { openConversation } from '../openConversation';
import { Starters } from './Starters';

const openHistory = () => router.push('/(app)/assistant-history');

const MOST_RECENT = 3;
const isOpen = ({ archived, journey }: AssistantThreadSummary) =>
  !archived && journey?.status !== 'completed';

/** Where every conversation with the assistant begins. */
export function MessagesScreen() {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  const keyboard = useKeyboardInset();
  const { data: inbox, error, loading, loadedAt, refresh } = useAssistantInbox();
  const [text, setText] = useState('');
  const recent = (inbox?.threads ?? []).filter(isOpen).slice(0, MOST_RECENT);

  const ask = () => {
    openConversation({ topic: 'general', prompt: text.trim() }, inbox);
    setText('');
  };

  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <View style={styles.bar}>
        <AppText role="heading" weight="bold" style={styles.title}>
          دستیار کلوا
        </AppText>
        <ReadingIconButton icon="history" label="تاریخچه گفت‌وگوها" onPress={openHistory} />
        <ReadingIconButton
          icon="shield"
          label="حریم خصوصی و حافظه"
          onPress={() => router.push('/(app)/assistant-settings')}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: keyboard + spacing.xxl }]}
      >
        <View style={styles.greeting}>
          <BrandLogo size="small" />
          <AppText role="heading" weight="bold" style={[assistant.hero, assistant.centred]}>
            از همین‌جا شروع کنیم.
          </AppText>
          <AppText style={[assistant.muted, assistant.centred]}>
            برای فهم ثبت‌هایت، یادگیری و کارهای روزمره در کلوا
          </AppText>
        </View>
        <GuideTip id="messages" />
        <Composer
          elevated
          value={text}
          onChangeText={setText}
          onSubmit={ask}
          placeholder="سؤالت را با زبان خودت بنویس…"
          disabled={isSwitchedOff(inbox)}
        />
        <View style={styles.privacy}>
          <Icon name="shield" size={14} color={home.muted} />
          <AppText style={[assistant.caption, styles.privacyText]}>
            کنترل تاریخچه و حافظه با توست
          </AppText>
        </View>
        {error || (loading && !inbox) ? (
          <InboxState error={error} onRetry={refresh} />
        ) : (
          inbox && !isReady(inbox) && <AssistantSetup disabled={isSwitchedOff(inbox)} />
        )}
        {isReady(inbox) && <AssistantInvitations inbox={inbox} />}
        <Starters inbox={inbox} />
        {recent.length > 0 && (
          <View>
            <ReadingSection
              title="ادامهٔ گفت‌وگو"
              action={{ label: 'تاریخچه', onPress: openHistory }}
            />
            {recent.map((thread, index) => (
              <ThreadRow
                key={thread.id}
                thread={thread}
                now={loadedAt}
                divided={index < recent.length - 1}
              />
            ))}
          </View>
        )}
        <AppText style={[assistant.caption, assistant.centred, styles.footnote]}>
          دستیار کلوا ابزار آموزش و مرور اطلاعات است؛ جایگزین پزشک نیست.
        </AppText>
      </ScrollView>
    </SafeAreaView>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    frame: { flex: 1, backgroundColor: home.background },
    bar: {
      minHeight: 68,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      paddingRight: spacing.xl,
      paddingLeft: spacing.md,
    },
    title: { ...readingTypography.title, flex: 1, color: home.ink },
    content: { paddingHorizontal: spacing.xl },
    greeting: { alignItems: 'center', gap: spacing.xs, marginVertical: spacing.lg },
    privacy: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      marginTop: spacing.md,
    },
    privacyText: { flexShrink: 1 },
    footnote: { marginTop: spacing.xl },
  });
