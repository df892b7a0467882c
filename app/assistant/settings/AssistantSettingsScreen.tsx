/*
 * Shows the privacy choices of the assistant and passes every change to the editor from
 * useAssistantSettings, which holds the data, the unsaved edit and the running command. The outer
 * component decides between the loading or failure state and the loaded choices, and keeps the
 * notice and the save button outside the scrolling part. Switches merely alter the edit, which
 * waits for the save button; removing a memory and clearing everything are sent at once. The one
 * state kept here is whether the sheet that confirms the clearing is open.
 */
import type { AssistantInbox, AssistantSettings } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { StatusLine } from '@/core/widgets/rows/StatusLine';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';
import { InboxState } from '../kit/InboxState';
import { ListRow } from '../kit/ListRow';
import { leaveAssistant } from '../kit/leaveAssistant';
import { TextLink } from '../kit/TextLink';
import { ClearSheet } from './ClearSheet';
import { Memories } from './Memories';
import { type AssistantSettingsEditor, useAssistantSettings } from './useAssistantSettings';

/**
 * Keyed by the storage capability that the inbox reports. A value without an entry here leaves the
 * sentence out, and the note about 90 days still stands.
 */
const storedAt = {
  account: 'تاریخچه به‌صورت رمزشده در حساب می‌ماند.',
  device: 'تاریخچه در فضای امن همین دستگاه می‌ماند.',
  disabled: 'ذخیره‌سازی روی این سرور فعال نیست.',
};

/** What the assistant may keep, and the way to be rid of it. */
export function AssistantSettingsScreen() {
  const styles = useThemedStyles(sheet);
  const editor = useAssistantSettings();
  // The checks below narrow these two constants, not the fields of editor. That is why they are
  // spread over editor again when it is handed to Choices: the result then fits Loaded without a
  // cast.
  const { inbox, settings, loadError, reload } = editor;
  // A load error hides the choices even when an inbox is already there, and the save button goes
  // with them. The button otherwise appears once the edit differs from the stored settings, so it
  // is absent on a fresh page and disappears after a successful save.
  return (
    <JournalFrame>
      <JournalHeader title="حریم خصوصی و حافظه" onClose={leaveAssistant} />
      {loadError || !inbox || !settings ? (
        <InboxState error={loadError} onRetry={reload} />
      ) : (
        <Choices editor={{ ...editor, inbox, settings }} />
      )}
      <StatusLine text={editor.notice} />
      {editor.changed && !loadError && (
        <View style={styles.foot}>
          <JournalButton
            label="ذخیره تنظیمات"
            busy={editor.busy}
            disabled={editor.switchedOff}
            onPress={editor.save}
          />
        </View>
      )}
    </JournalFrame>
  );
}

type Loaded = AssistantSettingsEditor & { inbox: AssistantInbox; settings: AssistantSettings };

/**
 * The switches show the edited settings, but the temporary conversation looks at inbox.settings,
 * which is what is stored. Agreeing without saving therefore does not open that row yet. The
 * consent switch is on just when the version equals the current one, so an agreement to another
 * version shows as off and has to be given again.
 */
function Choices({ editor }: { editor: Loaded }) {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const [clearing, setClearing] = useState(false);
  // A failure has one place at a time: inside the sheet while that is open, otherwise below the
  // link, where she can also fetch the latest settings. Without the check on clearing it would
  // show in both.
  const { inbox, settings, busy, error, agree, keepHistory } = editor;
  return (
    <ScrollView contentContainerStyle={assistant.content}>
      <JournalIntro
        title="انتخاب با توست."
        subtitle="تاریخچه و حافظه دستیار را از همین‌جا مدیریت کن. دستیار پزشک نیست و تشخیص یا تجویز نمی‌کند."
      />
      <GroupLabel title="شروع" />
      <SettingsCard>
        <SwitchRow
          title="تنظیمات حریم خصوصی دستیار کلوا را خواندم و می‌پذیرم"
          subtitle="متن گفت‌وگوها با همراهت به اشتراک گذاشته نمی‌شود."
          value={settings.consentVersion === assistantConsentVersion}
          disabled={busy}
          onChange={agree}
        />
      </SettingsCard>
      <GroupLabel title="گفت‌وگوها" />
      <SettingsCard>
        <SwitchRow
          divided
          title="نگه‌داری تاریخچه"
          subtitle="گفت‌وگوهای تازه برای ادامه‌دادن بمانند. خاموش‌کردن آن گفت‌وگوهای قبلی را حذف نمی‌کند."
          value={settings.historyEnabled}
          disabled={busy}
          onChange={keepHistory}
        />
        <ListRow
          lead={<Icon name="assistant" size={22} color={home.muted} />}
          title="گفت‌وگوی موقت"
          detail="بدون تاریخچه و بدون استفاده از حافظه"
          disabled={!inbox.settings.consentVersion}
          onPress={() =>
            router.push({ pathname: '/(app)/conversation', params: { temporary: '1' } })
          }
        />
      </SettingsCard>
      <SettingsNote>
        {`${storedAt[inbox.capabilities.storage] ?? ''} گفت‌وگوهای بدون فعالیت پس از 90 روز از تاریخچه کنار گذاشته می‌شوند.`}
      </SettingsNote>
      <Memories memories={inbox.memories} busy={busy} onForget={editor.forget} />
      <View style={assistant.block}>
        <TextLink
          danger
          chevron={false}
          label="پاک‌کردن داده‌های دستیار"
          disabled={busy || editor.switchedOff}
          onPress={() => setClearing(true)}
        />
        {error && !clearing && (
          <Failure
            text={error}
            action={{ label: 'دریافت آخرین تنظیمات', onPress: editor.reload }}
          />
        )}
      </View>
      {clearing && (
        <ClearSheet
          busy={busy}
          error={error}
          onClear={async () => {
            // clear resolves to false when the command failed or another was still running. The
            // sheet then stays open, so that she can read the error there and try again.
            if (await editor.clear()) setClearing(false);
          }}
          onClose={() => setClearing(false)}
        />
      )}
    </ScrollView>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    foot: {
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
  });
