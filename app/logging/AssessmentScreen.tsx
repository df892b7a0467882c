import { toUiDigits } from 'domain/digits';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { useHardwareBack } from '@/platform/hardwareBack';
import { StepBar } from './StepBar';

const steps = [
  {
    title: 'دربارهٔ این راهنما',
    body: 'این راهنما روش ثبت علائم را توضیح می‌دهد. ارزیابی شخصی و تشخیص پزشکی در آن انجام نمی‌شود.',
  },
  {
    title: 'ثبت‌ها را از کجا ببینم؟',
    body: 'در صفحهٔ امروز یا تقویم یک روز را انتخاب کن. با باز کردن ثبت علائم، می‌توانی انتخاب‌های همان روز را مرور یا ویرایش کنی.',
  },
  {
    title: 'ثبت‌ها کجا نگه‌داری می‌شوند؟',
    body: 'ثبت‌ها در حساب شخصی تو ذخیره می‌شوند و پس از ورود به همین حساب در دسترس‌اند.',
  },
  {
    title: 'برای ثبت علائم آماده‌ای؟',
    body: 'فرم روزانه برای ثبت علائم، یادداشت و فعالیت‌ها آماده است. ثبت یک علامت به معنی داشتن یک بیماری نیست.',
  },
];

/** Explains in four steps how symptoms are logged. */
export function AssessmentScreen() {
  const { title } = useLocalSearchParams<{ title?: string }>();
  const styles = useThemedStyles(sheet);
  const [index, setIndex] = useState(0);
  const isLast = index === steps.length - 1;
  const back = () => (index > 0 ? setIndex(index - 1) : leaveScreen());
  useHardwareBack(() => {
    if (index > 0) setIndex(index - 1);
    return index > 0;
  });
  return (
    <JournalPage title="راهنمای بررسی علائم" onClose={back}>
      <JournalIntro title={title || 'بررسی علائم'} subtitle="راهنمای ثبت علائم" />
      <StepBar reached={index + 1} />
      <JournalCard>
        <AppText style={styles.step}>
          {`مرحلهٔ ${toUiDigits(index + 1)} از ${toUiDigits(steps.length)}`}
        </AppText>
        <AppText role="heading" aria-live="polite" weight="bold" style={styles.title}>
          {steps[index]?.title}
        </AppText>
        <AppText style={styles.body}>{steps[index]?.body}</AppText>
      </JournalCard>
      <View style={styles.buttons}>
        <JournalButton
          label={isLast ? 'باز کردن ثبت علائم' : 'ادامه'}
          onPress={() => (isLast ? router.push('/(app)/symptoms') : setIndex(index + 1))}
        />
        {index > 0 && <JournalButton secondary label="مرحلهٔ قبل" onPress={back} />}
      </View>
      <JournalNotice>این راهنما جایگزین مشاوره، تشخیص یا درمان پزشکی نیست.</JournalNotice>
    </JournalPage>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    step: { ...readingTypography.caption, color: home.muted },
    title: { ...readingTypography.hero, color: home.ink },
    body: { ...readingTypography.body, marginTop: spacing.sm, color: home.ink },
    buttons: { gap: spacing.md, marginTop: spacing.xl, marginHorizontal: spacing.xl },
  });
