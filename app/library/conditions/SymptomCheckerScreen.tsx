import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import visit from '@/assets/library/visit.webp';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { Press } from '@/core/widgets/Press';
import { showDialog } from '@/platform/dialogs';
import { Picture } from '@/platform/Picture';

const conditions = ['اندومتریوز', 'سندرم تخمدان پلی‌کیستیک', 'فیبروم رحم'];

const about = 'درباره بررسی علائم';

/** Leads to what can be read about three conditions; it judges nothing about her. */
export function SymptomCheckerScreen() {
  const styles = useThemedStyles(sheet);
  return (
    <JournalPage
      detail
      title="بررسی علائم"
      onClose={leaveScreen}
      actions={
        <JournalIcon
          icon="info"
          label={about}
          onPress={() =>
            showDialog({
              title: about,
              message: 'مقاله‌های مرتبط با علائم را بخوان. این بخش تشخیص پزشکی ارائه نمی‌کند.',
            })
          }
        />
      }
      style={styles.page}
    >
      <AppText role="heading" weight="bold" style={styles.heading}>
        شناخت علائم
      </AppText>
      <Picture
        source={visit}
        label="ثبت و بررسی علائم سلامت"
        transition={180}
        style={styles.picture}
      />
      <View style={styles.card}>
        {conditions.map((title) => (
          <ConditionRow key={title} title={title} isLast={title === conditions.at(-1)} />
        ))}
      </View>
      <AppText style={styles.note}>
        این بخش مقاله‌های آموزشی را نشان می‌دهد و تشخیص پزشکی یا تحلیل شخصی ارائه نمی‌کند.
      </AppText>
    </JournalPage>
  );
}

function ConditionRow({ title, isLast }: { title: string; isLast: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={title}
      onPress={() => router.push({ pathname: '/(app)/condition', params: { title } })}
      style={[styles.row, isLast && styles.last]}
    >
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.caption}>مقاله‌های مرتبط</AppText>
      </View>
      <Icon name="forward" size={18} color={colors.home.muted} />
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xxl },
    heading: { ...readingTypography.hero, color: colors.home.ink },
    picture: { height: 178, borderRadius: radius.lg },
    card: {
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    row: {
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      paddingVertical: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    last: { borderBottomWidth: 0 },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    note: { ...readingTypography.caption, color: colors.home.muted },
  });
