/*
 * Shows how many of the first steps are done and what comes next, from the mode in the app store
 * and the finished tasks in the guide store. It also offers to bring the starter card back to the
 * today screen if that was hidden.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useIsCompanion } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { useGuide } from '@/guide/guideStore';
import { starterProgress } from './starterProgress';

/** How far she has come with the first steps. */
export function StarterCard() {
  const styles = useThemedStyles(sheet);
  const isCompanion = useIsCompanion();
  const mode = useAppStore(({ experience }) => experience);
  const done = useGuide((guide) => guide.done);
  const hidden = useGuide((guide) => guide.hidden);
  const { completed, total, next } = starterProgress(mode, done);
  // Stands after the hooks, which must run in the same order on each render. With all steps done
  // the card goes, unless the other one is hidden: then it stays to offer the button.
  if (isCompanion || (!next && !hidden)) return null;
  // Clears the flag before leaving, then goes back to the tab instead of stacking another screen
  // on top.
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
