import type { TicketSummary } from 'domain/api/support';
import { formatJalali } from 'domain/jalali';
import { supportTopicTitle } from 'domain/support';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { Press } from '@/core/widgets/Press';
import { ReadingState } from '@/core/widgets/ReadingState';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { ticketNumber, ticketStatus } from './ticketStatus';
import { useSupportInbox } from './useSupportInbox';

const writeNew = () => router.push('/(app)/support-new');

export function SupportScreen() {
  const { data, loading, error, retry } = useSupportInbox();
  const tickets = data?.tickets ?? [];
  return (
    <JournalPage
      title="درخواست‌های من"
      actions={<JournalIcon icon="add" label="پیام تازه به پشتیبانی" onPress={writeNew} />}
    >
      {tickets.length > 0 ? (
        <SettingsCard>
          {tickets.map((ticket, index) => (
            <TicketRow key={ticket.id} ticket={ticket} last={index === tickets.length - 1} />
          ))}
        </SettingsCard>
      ) : (
        <>
          <ReadingState
            loading={loading}
            error={error}
            onRetry={retry}
            loadingTitle="در حال دریافت درخواست‌ها"
            errorTitle="درخواست‌ها دریافت نشد"
            errorDetail="اتصال اینترنت را بررسی کن."
            title="هنوز پیامی به پشتیبانی نفرستاده‌ای"
            detail="اگر مشکلی داری یا چیزی را پیدا نمی‌کنی، بنویس. جواب همین‌جا نشان داده می‌شود."
          />
          {data && (
            <View style={layout.button}>
              <JournalButton label="پیام به پشتیبانی" onPress={writeNew} />
            </View>
          )}
        </>
      )}
    </JournalPage>
  );
}

function TicketRow({ ticket, last }: { ticket: TicketSummary; last: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { id, number, topic, unread, updatedAt } = ticket;
  // An empty line would end it with a lonely «…».
  const preview = ticket.preview.replace(/\s+/g, ' ');
  const { label } = ticketStatus(ticket);
  return (
    <Press
      label={`درخواست ${number}، ${label}. ${preview}`}
      onPress={() => router.push({ pathname: '/(app)/support-ticket', params: { id } })}
      style={[styles.row, !last && styles.divided]}
    >
      <View style={styles.texts}>
        <View style={styles.head}>
          <AppText weight="semibold" style={styles.topic}>
            {supportTopicTitle(topic)}
          </AppText>
          {unread > 0 && (
            <AppText weight="semibold" style={styles.badge}>
              پاسخ تازه
            </AppText>
          )}
        </View>
        <AppText numberOfLines={2} style={styles.muted}>
          {preview}
        </AppText>
        <AppText
          style={styles.muted}
        >{`${ticketNumber(number)} · ${label} · ${formatJalali(new Date(updatedAt), 'd MMMM')}`}</AppText>
      </View>
      <Icon name="forward" size={18} color={colors.chevron} />
    </Press>
  );
}

const layout = StyleSheet.create({
  button: { paddingHorizontal: spacing.xl },
});

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 88,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: home.line },
    texts: { flex: 1 },
    head: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    topic: { ...readingTypography.body, flexShrink: 1, color: home.ink },
    badge: {
      ...readingTypography.meta,
      paddingHorizontal: spacing.sm,
      borderRadius: radius.pill,
      overflow: 'hidden',
      backgroundColor: home.accentSoft,
      color: home.ink,
    },
    muted: { ...readingTypography.caption, color: home.muted },
  });
