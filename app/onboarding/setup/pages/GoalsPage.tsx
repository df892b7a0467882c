/*
 * Lets her choose what she wants the app for, as a radio group with one card for each offered
 * experience. The label from primaryGoalFor is both the card's text and the stored answer, and a
 * tap passes through selectOnboardingChoice before the run takes it. The card's look comes from a
 * table by mode and the theme's pastel colours.
 */
import type { ExperienceMode } from 'domain/experience';
import { StyleSheet, View } from 'react-native';
import { offeredExperiences } from '@/core/answers/experiences';
import { primaryGoalFor, selectOnboardingChoice } from '@/core/answers/goals';
import { useTheme } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import type { FilledIcon } from '@/core/widgets/icons';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { GoalCard } from '../../kit/GoalCard';
import { StepTitle } from '../../kit/StepTitle';
import type { SetupRun } from '../useSetupRun';

type Goal = { subtitle: string; tone: 'blue' | 'rose' | 'pink' | 'violet'; icon: FilledIcon };

/**
 * The Record type asks for an entry for each mode, so a new ExperienceMode does not compile until
 * it has a subtitle, tone and icon here. Which cards appear, and in what order, is decided by
 * offeredExperiences instead.
 */
const goals: Record<ExperienceMode, Goal> = {
  cycle: { subtitle: 'ثبت پریود و شناخت الگوی چرخه', tone: 'blue', icon: 'goalCycle' },
  ttc: { subtitle: 'روزهای باروری تخمینی و آمادگی بارداری', tone: 'rose', icon: 'goalTtc' },
  pregnancy: { subtitle: 'هفته‌های بارداری و تغییرات بدن', tone: 'pink', icon: 'goalPregnancy' },
  perimenopause: { subtitle: 'تغییرات چرخه و علائم', tone: 'violet', icon: 'goalPerimenopause' },
};

export function GoalsPage({ run }: { run: SetupRun }) {
  const { pastel } = useTheme().colors;
  const { step, answer, answerWith } = run;
  return (
    <>
      <StepTitle
        title="کلوا را برای چه می‌خواهی؟"
        subtitle="یک مورد را انتخاب کن. سؤال‌های بعدی بر همین اساس می‌آیند."
      />
      <View role="radiogroup" style={styles.cards}>
        {offeredExperiences.map((mode) => {
          // Selection compares this text with the held answer, so a stored label that differs from
          // it leaves the card unselected.
          const label = primaryGoalFor(mode);
          const { subtitle, tone, icon } = goals[mode];
          return (
            <GoalCard
              key={mode}
              label={label}
              subtitle={subtitle}
              icon={icon}
              tint={pastel[tone].tint}
              accent={pastel[tone].accent}
              selected={answer.includes(label)}
              onPress={() => answerWith(selectOnboardingChoice(step.id, answer, label, step.multi))}
            />
          );
        })}
      </View>
      <JournalNotice>این انتخاب بعداً از تنظیمات قابل تغییر است.</JournalNotice>
    </>
  );
}

const styles = StyleSheet.create({
  cards: { paddingHorizontal: spacing.xl, paddingVertical: spacing.lg, gap: spacing.md },
});
