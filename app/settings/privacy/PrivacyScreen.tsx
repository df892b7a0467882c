import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { LinkGroup, type PageLink } from '@/core/widgets/rows/LinkGroup';
import { PersonalHero } from '@/core/widgets/rows/PersonalHero';
import { useAppLock } from '../lock/appLockStore';
import { lockSummary } from '../lock/autoLock';

const general: PageLink[] = [
  {
    title: 'حریم خصوصی کلوا',
    subtitle: 'ببین داده‌هایت چطور محافظت می‌شوند.',
    icon: 'shield',
    href: '/legal?doc=privacy',
  },
];

const mine: PageLink[] = [
  {
    title: 'درخواست اطلاعات',
    subtitle: 'فایلی از همهٔ داده‌های حسابت بگیر.',
    icon: 'legal',
    href: '/(app)/data-export',
  },
  {
    title: 'پاک کردن داده‌های سلامت',
    subtitle: 'ثبت‌های سلامت پاک می‌شوند و حسابت می‌ماند.',
    icon: 'clear',
    href: '/(app)/delete-health-data',
  },
  {
    title: 'تغییر مشخصات حساب',
    subtitle: 'نام حساب را ببین و ویرایش کن.',
    icon: 'account',
    href: '/(app)/account',
  },
];

export function PrivacyScreen() {
  const { enabled, delay } = useAppLock();
  const lock: PageLink = {
    title: 'قفل برنامه',
    subtitle: lockSummary(enabled, delay),
    icon: 'padlock',
    href: '/(app)/app-lock',
  };
  return (
    <JournalPage detail title="تنظیمات حریم خصوصی">
      <PersonalHero
        eyebrow="حریم شخصی"
        title="بدان چه چیزی نگه داشته می‌شود"
        description="وضعیت داده‌ها و محدودیت‌های این نسخه را یکجا ببین."
        icon="shield"
      />
      <LinkGroup title="عمومی" links={general} />
      <LinkGroup title="حریم خصوصی من" links={mine} />
      <LinkGroup title="امنیت" links={[lock]} />
      <DataPanel />
    </JournalPage>
  );
}

function DataPanel() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const shared = features.partner
    ? ' اشتراک اطلاعات با همراه از تنظیمات همان بخش کنترل می‌شود.'
    : '';
  return (
    <View style={styles.panel}>
      <View style={styles.badge}>
        <Icon name="shield" variant="filled" size={38} color={colors.onBrand} />
      </View>
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.title}>
          وضعیت داده‌های حساب
        </AppText>
        <AppText style={styles.caption}>
          {`پاسخ‌های آنبوردینگ، پریود و ثبت‌های روزانه در حساب تو ذخیره می‌شوند.${shared}`}
        </AppText>
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    panel: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.lg,
      padding: spacing.xl,
    },
    badge: {
      width: 66,
      height: 66,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: colors.tealStrong,
    },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
