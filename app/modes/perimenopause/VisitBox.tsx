import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ask } from '@/assistant/asked';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Icon } from '@/core/widgets/icons';
import { CardLink } from '../kit/CardLink';

const {
  feedSections: [, , visit],
} = experienceProfiles.perimenopause;

/** What is worth knowing before she sees her doctor. */
export function VisitBox() {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View style={styles.plate}>
          <Icon name="visit" />
        </View>
        <View style={styles.texts}>
          <AppText weight="bold" style={styles.title}>
            {visit.title}
          </AppText>
          <AppText style={styles.text}>{visit.body}</AppText>
        </View>
      </View>
      <View>
        <CardLink
          label="زمان شروع علائم"
          detail="نمودار ثبت‌ها"
          onPress={() => router.navigate('/(app)/(tabs)/analysis')}
        />
        <CardLink
          label="اثر علائم بر زندگی روزمره"
          detail="حال امروز"
          onPress={() => router.push('/(app)/check-in')}
        />
        <CardLink
          label="داروها و سابقه سلامت"
          detail="پروفایل سلامت"
          last
          onPress={() => router.push('/(app)/health-profile')}
        />
      </View>
      {features.assistant && (
        <BaseButton
          label="آماده کردن یادداشت ویزیت"
          spoken="آماده کردن یادداشت ویزیت با دستیار"
          icon={<Icon name="visit" size={20} />}
          onPress={() => {
            const prompt = 'برای ویزیت یادداشت آماده کنیم';
            ask(prompt);
            router.push({ pathname: '/(app)/conversation', params: { topic: 'visit', prompt } });
          }}
          ink={home.ink}
          style={styles.button}
          labelStyle={homeTypography.body}
        />
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      gap: spacing.sm,
      padding: spacing.lg,
      borderRadius: radius.xl,
      backgroundColor: colors.home.lilacSoft,
    },
    head: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    plate: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    texts: { flex: 1 },
    title: { ...homeTypography.heading, color: colors.home.ink },
    text: { ...homeTypography.caption, color: colors.home.muted },
    button: {
      minHeight: 48,
      borderWidth: 1,
      borderColor: colors.home.ink,
      borderRadius: radius.pill,
    },
  });
