import type { PartnerSnapshot } from 'domain/api/partner';
import { router } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { partnerStyles } from '../partnerStyles';
import { InviteCard } from './InviteCard';
import { JoinCard } from './JoinCard';
import { SharingCard } from './SharingCard';
import { usePartnerEditor } from './usePartnerEditor';

type Props = {
  snapshot: PartnerSnapshot;
  /** She is, or wants to become, somebody's companion. */
  joining: boolean;
};

export function PartnerEditor({ snapshot, joining }: Props) {
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  const editor = usePartnerEditor(snapshot);
  const { connection } = snapshot;
  const owns = !joining && connection?.role !== 'companion';
  const exit = useEditorExit(owns && editor.changed, () => leaveScreen('/(app)/partner'));
  return (
    <>
      <JournalHeader title="اتصال همراه" onClose={exit} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={text.page}
      >
        {owns ? (
          <SharingCard editor={editor} />
        ) : (
          <JournalNotice>
            کد را از کسی بگیر که می‌خواهی همراهش باشی. دسترسی‌ها را صاحب اطلاعات انتخاب می‌کند.
          </JournalNotice>
        )}
        {connection ? (
          <JournalCard>
            <JournalButton
              secondary
              label="بازگشت به همراه"
              onPress={joining ? () => router.replace('/(app)/partner-home') : exit}
            />
          </JournalCard>
        ) : (
          <>
            {owns && <InviteCard editor={editor} />}
            <JoinCard editor={editor} />
          </>
        )}
      </ScrollView>
      {editor.message && (
        <View style={styles.message}>
          <AppText
            role={editor.failed ? 'alert' : undefined}
            aria-live="polite"
            style={[styles.text, editor.failed && styles.failed]}
          >
            {editor.message}
          </AppText>
        </View>
      )}
    </>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    message: {
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
    text: { ...readingTypography.body, textAlign: 'center', color: home.ink },
    failed: { color: danger },
  });
