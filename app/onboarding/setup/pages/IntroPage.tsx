/*
 * Shows a step that asks nothing: a picture for the mode with the step's title and text centred
 * below. Perimenopause has an image file of its own, and the other modes are drawn by
 * OnboardingScene.
 */
import type { ExperienceMode } from 'domain/experience';
import { StyleSheet, View } from 'react-native';
import perimenopause from '@/assets/onboarding/perimenopause.webp';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import type { OnboardingStep } from '@/core/answers/steps';
import { spacing } from '@/core/design/tokens';
import { Picture } from '@/platform/Picture';
import { StepTitle } from '../../kit/StepTitle';
import { OnboardingScene } from '../../scene/OnboardingScene';

/** Says what comes, or that all is done, under a picture of the mode. */
export function IntroPage({ step, mode }: { step: OnboardingStep; mode: ExperienceMode }) {
  // The check also narrows the type: OnboardingScene is never handed perimenopause, so its kind
  // need not cover that mode.
  return (
    <View style={styles.page}>
      {mode === 'perimenopause' ? (
        <Picture
          source={perimenopause}
          label={experienceProfiles[mode].title}
          fit="contain"
          style={styles.picture}
        />
      ) : (
        <OnboardingScene kind={mode} />
      )}
      <StepTitle centered title={step.title} subtitle={step.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: spacing.lg },
  picture: { width: '100%', height: 260 },
});
