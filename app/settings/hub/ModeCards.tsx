import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { offeredExperiences } from '@/core/answers/experiences';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type TwotoneIcon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { showDialog } from '@/platform/dialogs';

const icons: Record<ExperienceMode, TwotoneIcon> = {
  cycle: 'goalCycle',
  ttc: 'goalTtc',
  pregnancy: 'goalPregnancy',
  perimenopause: 'goalPerimenopause',
};

/** The questions of the new mode come first; nothing changes before they are answered. */
async function switchTo(mode: ExperienceMode) {
  const answer = await showDialog({
    title: `می‌خواهی به حالت «${experienceProfiles[mode].title}» بروی؟`,
    message:
      'چند سؤال متناسب با این تجربه را مرور می‌کنی. تغییرها پس از تأیید نهایی ذخیره می‌شوند.\n\nادامه می‌دهی؟',
    buttons: [
      { label: 'بله', value: 'go' },
      { label: 'نه', value: 'stay', style: 'cancel' },
    ],
    dismissable: true,
  });
  if (answer === 'go') router.push({ pathname: '/(app)/experience-switch', params: { mode } });
}

export function ModeCards() {
  const styles = useThemedStyles(sheet);
  const { experience, experienceStatus: status, experienceError } = useAppStore();
  const saving = status === 'saving';
  const standing = experienceError ?? `${experienceProfiles[experience].title} فعال است`;
  return (
    <>
      <View role="radiogroup" aria-label="تجربهٔ سلامت من" style={styles.cards}>
        {offeredExperiences.map((mode, index) => (
          <ModeCard
            key={mode}
            mode={mode}
            active={mode === experience}
            alone={index % 2 === 0 && index === offeredExperiences.length - 1}
            disabled={saving}
            onPress={() => switchTo(mode)}
          />
        ))}
      </View>
      <AppText aria-live="polite" style={[styles.standing, status === 'error' && styles.failed]}>
        {saving ? 'در حال ذخیره تجربه…' : standing}
      </AppText>
    </>
  );
}

type CardProps = {
  mode: ExperienceMode;
  active: boolean;
  /** In a row of its own. */
  alone: boolean;
  disabled: boolean;
  onPress: () => void;
};

function ModeCard({ mode, active, alone, disabled, onPress }: CardProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title, description } = experienceProfiles[mode];
  return (
    <Choice
      label={title}
      chosen={active}
      accessibilityHint={description}
      disabled={disabled}
      onPress={() => {
        if (!active) onPress();
      }}
      style={[styles.card, !alone && styles.beside]}
      chosenStyle={styles.active}
    >
      <View style={styles.top}>
        <Icon name={icons[mode]} variant="twotone" size={26} color={colors.home.ink} />
        {active && <Icon name="chosen" variant="filled" size={22} color={colors.home.ink} />}
      </View>
      <AppText weight="semibold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
    </Choice>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    cards: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      gap: spacing.md,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
    },
    card: {
      flexGrow: 1,
      flexBasis: '45%',
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    beside: { minHeight: 148 },
    active: { borderColor: colors.home.lilac, backgroundColor: colors.home.lilacSoft },
    top: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
    title: { ...readingTypography.body, marginTop: spacing.sm, color: colors.home.ink },
    description: { ...readingTypography.caption, color: colors.home.muted },
    standing: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      color: colors.home.muted,
    },
    failed: { color: colors.danger },
  });
