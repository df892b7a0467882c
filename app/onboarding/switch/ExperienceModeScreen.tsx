import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { offeredExperiences } from '@/core/answers/experiences';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';

/** Chooses another goal; what the new one still has to know is asked after that. */
export function ExperienceModeScreen() {
  const styles = useThemedStyles(sheet);
  const current = useAppStore(({ experience }) => experience);
  const saving = useAppStore(({ experienceStatus }) => experienceStatus === 'saving');
  const [chosen, setChosen] = useState(current);
  return (
    <StepFrame>
      <JournalHeader title="" />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <AppText weight="bold" role="heading" style={styles.title}>
          هدفت از کلوا چیست؟
        </AppText>
        <AppText style={styles.subtitle}>هر وقت خواستی، می‌توانی دوباره عوضش کنی.</AppText>
        <View role="radiogroup" style={styles.cards}>
          {offeredExperiences.map((mode) => (
            <ModeCard
              key={mode}
              mode={mode}
              current={mode === current}
              chosen={mode === chosen}
              disabled={saving}
              onPress={() => setChosen(mode)}
            />
          ))}
        </View>
      </ScrollView>
      <PrimaryPill
        title="تغییر هدف"
        disabled={chosen === current || saving}
        onPress={() =>
          router.push({ pathname: '/(app)/experience-switch', params: { mode: chosen } })
        }
      />
    </StepFrame>
  );
}

type CardProps = {
  mode: ExperienceMode;
  current: boolean;
  chosen: boolean;
  disabled: boolean;
  onPress: () => void;
};

function ModeCard({ mode, current, chosen, disabled, onPress }: CardProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title, description } = experienceProfiles[mode];
  return (
    <Choice
      label={current ? `${title}، هدف فعلی` : title}
      chosen={chosen}
      accessibilityHint={description}
      disabled={disabled}
      onPress={onPress}
      style={styles.card}
      chosenStyle={styles.chosenCard}
    >
      <View style={styles.texts}>
        <AppText weight="bold" style={[styles.name, chosen && styles.chosenText]}>
          {title}
        </AppText>
        <AppText style={[styles.description, chosen && styles.chosenText]}>{description}</AppText>
        {current && (
          <AppText weight="medium" style={[styles.description, chosen && styles.chosenText]}>
            هدف فعلی
          </AppText>
        )}
      </View>
      {chosen ? (
        <Icon name="chosen" variant="filled" size={30} color={colors.home.accentInk} />
      ) : (
        <View style={styles.mark} />
      )}
    </Choice>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { flex: 1 },
    content: { flexGrow: 1, justifyContent: 'center', padding: spacing.xl },
    title: { ...readingTypography.title, textAlign: 'center', color: colors.home.ink },
    subtitle: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    cards: { marginTop: spacing.xl, gap: spacing.md },
    card: {
      minHeight: 92,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    chosenCard: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    texts: { flex: 1 },
    name: { ...readingTypography.heading, color: colors.home.ink },
    description: { ...readingTypography.caption, color: colors.home.muted },
    chosenText: { color: colors.home.accentInk },
    mark: {
      width: 28,
      height: 28,
      borderWidth: 2,
      borderColor: colors.home.control,
      borderRadius: radius.pill,
    },
  });
