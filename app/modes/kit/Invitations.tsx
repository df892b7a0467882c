import { router } from 'expo-router';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { features } from '@/core/features';
import { HomeRow } from '@/core/HomeRow';
import type { DashboardMode } from './readingPicks';

/** The assistant, where it is switched on. */
export const AssistantRow = ({ mode }: { mode: DashboardMode }) =>
  features.assistant && (
    <HomeRow
      title="دستیار کلوا"
      detail={experienceProfiles[mode].assistantText}
      icon="assistant"
      tone="lilac"
      onPress={() => router.push({ pathname: '/(app)/conversation', params: { entry: 'today' } })}
    />
  );

/** Her companion's invitation, where partners are switched on. */
export const PartnerRow = ({ title, detail }: { title: string; detail: string }) =>
  features.partner && (
    <HomeRow
      title={title}
      detail={detail}
      icon="partner"
      tone="sage"
      onPress={() => router.push('/(app)/partner-link')}
    />
  );
