import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { features } from '@/core/features';
import { HomeRow } from '@/core/widgets/rows/HomeRow';

/** The assistant, where it is switched on. */
export const AssistantRow = ({ mode }: { mode: ExperienceMode }) =>
  features.assistant && (
    <HomeRow
      title="دستیار کلوا"
      detail={experienceProfiles[mode].assistantText}
      icon="assistant"
      tone="lilac"
      onPress={() => router.push({ pathname: '/(app)/conversation', params: { entry: 'today' } })}
    />
  );
