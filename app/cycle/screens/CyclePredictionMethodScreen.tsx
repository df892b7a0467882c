import { useLocalSearchParams } from 'expo-router';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { ReadingState } from '@/core/ReadingState';
import { useCycle } from '../data/useCycle';
import { MethodEditor } from './MethodEditor';

export function CyclePredictionMethodScreen() {
  const { kind } = useLocalSearchParams<{ kind?: string }>();
  const { data, loading, error, retry } = useCycle();
  return (
    <JournalFrame>
      <JournalHeader title="شخصی‌سازی چرخه" />
      {data ? (
        <MethodEditor snapshot={data} isCycle={kind !== 'period'} />
      ) : (
        <ReadingState loading={loading} error={error} onRetry={retry} />
      )}
    </JournalFrame>
  );
}
