import type { SupportMessage } from 'domain/api/support';
import { formatJalali } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { openHelpArticle } from '@/guide/openHelp';

export function MessageBubble({ message }: { message: SupportMessage }) {
  const styles = useThemedStyles(sheet);
  const { author, body, helpArticleId, createdAt } = message;
  const isTeam = author === 'team';
  return (
    <View style={[styles.bubble, isTeam && styles.team]}>
      <AppText weight="semibold" style={styles.author}>
        {isTeam ? 'پشتیبانی کلوا' : 'تو'}
      </AppText>
      <AppText selectable style={styles.body}>
        {body}
      </AppText>
      {helpArticleId && (
        <Press
          label="باز کردن راهنمای پیوست"
          onPress={() => openHelpArticle(helpArticleId)}
          style={styles.attachment}
        >
          <Icon name="article" size={18} />
          <AppText weight="medium" style={styles.author}>
            باز کردن راهنمای پیوست
          </AppText>
        </Press>
      )}
      <AppText style={styles.time}>{formatJalali(new Date(createdAt), 'd MMMM، HH:mm')}</AppText>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    bubble: {
      maxWidth: '88%',
      alignSelf: 'flex-end',
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    team: {
      alignSelf: 'flex-start',
      borderColor: home.lilacSoft,
      backgroundColor: home.lilacSoft,
    },
    author: { ...readingTypography.caption, color: home.ink },
    body: { ...readingTypography.body, color: home.ink },
    attachment: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
    },
    time: { ...readingTypography.meta, textAlign: 'left', color: home.muted },
  });
