import { router } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { appUpdateDevice } from '@/core/backend/appDevice';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing, typography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkGroup } from '@/core/widgets/rows/LinkGroup';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { useSupportInbox } from '@/help/support/useSupportInbox';
import { offeredRelease, useAppUpdate } from '@/releases/appUpdateStore';
import { AppearanceControl } from './AppearanceControl';
import { HubFooter } from './HubFooter';
import { ModeCards } from './ModeCards';
import { SignOutButton } from './SignOutButton';
import { healthLinks, personalLinks } from './settingsLinks';

/** Everything that is hers beside the daily records: as a tab, and as a page of its own. */
export function SettingsScreen({ asTab = false }: { asTab?: boolean }) {
  const styles = useThemedStyles(sheet);
  const unread = useSupportInbox().data?.unread;
  const news = unread ? `${unread} پاسخ تازه از پشتیبانی` : undefined;
  return (
    <SafeAreaView edges={asTab ? ['top'] : ['top', 'bottom']} style={styles.page}>
      {asTab ? <TabHeader /> : <JournalHeader title="پروفایل و تنظیمات" />}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <GroupLabel title="تجربهٔ سلامت من" />
        <ModeCards />
        <LinkGroup title="سلامت و ثبت‌های من" links={healthLinks} />
        <GroupLabel title="نسخه برنامه" />
        <SettingsCard>
          <VersionRow />
        </SettingsCard>
        <GroupLabel title="ظاهر برنامه" />
        <AppearanceControl />
        <LinkGroup title="تنظیمات و حریم شخصی" links={personalLinks(news)} />
        <AccountData />
        <SignOutButton />
        <HubFooter />
      </ScrollView>
    </SafeAreaView>
  );
}

export const ProfileTab = () => <SettingsScreen asTab />;

function TabHeader() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.header}>
      <AppText weight="bold" role="heading" style={styles.title}>
        پروفایل
      </AppText>
      <AppText style={styles.caption}>حساب، سلامت و انتخاب‌های تو</AppText>
    </View>
  );
}

function VersionRow() {
  const release = useAppUpdate(offeredRelease);
  const subtitle = release
    ? `نسخه ${release.version} آماده دریافت است`
    : `نسخه نصب‌شده: ${appUpdateDevice.version ?? 'نامشخص'}`;
  return (
    <LinkRow
      icon="update"
      title="به‌روزرسانی کلوا"
      subtitle={subtitle}
      onPress={() => router.push('/app-update')}
    />
  );
}

function AccountData() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.panel}>
      <Icon name="shield" size={26} color={colors.home.ink} />
      <View style={styles.panelTexts}>
        <AppText weight="semibold" style={styles.panelTitle}>
          داده‌های حساب
        </AppText>
        <AppText style={styles.caption}>
          ثبت‌های سلامت در حساب تو نگه‌داری می‌شوند. از تنظیمات همراه، اطلاعاتی را که به اشتراک می‌گذاری
          انتخاب کن.
        </AppText>
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.home.background },
    content: { paddingBottom: spacing.xxl },
    header: { paddingTop: spacing.lg, paddingHorizontal: spacing.xl },
    title: { ...typography.title, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    panel: {
      flexDirection: 'row-reverse',
      gap: spacing.md,
      marginTop: spacing.xl,
      marginHorizontal: spacing.xl,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: colors.home.sageSoft,
    },
    panelTexts: { flex: 1 },
    panelTitle: { ...readingTypography.body, color: colors.home.ink },
  });
