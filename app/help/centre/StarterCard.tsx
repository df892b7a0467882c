import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useIsCompanion } from '@/core/accountStore';
import { useAppStore } from '@/core/appStore';
import { JournalButton } from '@/core/buttons/JournalButton';
import type { Palette } from '@/core/palettes';
import { GroupLabel } from '@/core/rows/GroupLabel';
import { SettingsCard } from '@/core/rows/SettingsCard';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { useGuide } from '../guide/guideStore';
import { starterProgress } from './starterProgress';

/** How far she has come with the first steps. */
export function StarterCard() {
  const styles = useThemedStyles(sheet);
  const isCompanion = useIsCompanion();
  const mode = useAppStore(({ experience }) => experience);
  const done = useGuide((guide) => guide.done);
  const hidden = useGuide((guide) => guide.hidden);
  const { completed, total, next } = starterProgress(mode, done);
  if (isCompanion || (!next && !hidden)) return null;
  const showOnToday = () => {
    useGuide.getState().setHidden(false);
    router.dismissTo('/(app)/(tabs)/today');
  };
  return (
    <>
      <GroupLabel title="شروع با کلوا" />
      <SettingsCard>
        <View style={styles.card}>
          <AppText
            weight="semibold"
            style={styles.text}
          >{`${completed} از ${total} قدم شروع را انجام داده‌ای.`}</AppText>
          {next && <AppText style={styles.text}>{`قدم بعدی: ${next}`}</AppText>}
          {hidden && (
            <JournalButton secondary label="نمایش کارت شروع در صفحهٔ امروز" onPress={showOnToday} />
          )}
        </View>
      </SettingsCard>
    </>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: { gap: spacing.sm, paddingVertical: spacing.lg },
    text: { ...readingTypography.body, color: home.ink },
  });
