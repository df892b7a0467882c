import { router } from 'expo-router';
import { features } from '@/core/features';
import { HomeRow } from '@/core/widgets/rows/HomeRow';

/** The assistant, where it is switched on. */
export const AssistantRow = ({ detail }: { detail: string }) =>
  features.assistant && (
    <HomeRow
      title="دستیار کلوا"
      detail={detail}
      icon="assistant"
      tone="lilac"
      onPress={() => router.push({ pathname: '/(app)/conversation', params: { entry: 'today' } })}
    />
  );
