import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { ReadingState } from '@/core/widgets/ReadingState';
import { useCycle } from '../data/useCycle';
import { MethodEditor, pageTitle } from './MethodEditor';

export function CyclePredictionMethodScreen() {
  const { kind } = useLocalSearchParams<{ kind?: string }>();
  const { data, loading, error, retry } = useCycle();
  // What she has typed outlasts midnight and a reload that fails.
  const [opened, setOpened] = useState(data);
  if (data && !opened) setOpened(data);
  return (
    <JournalFrame>
      {opened ? (
        <MethodEditor snapshot={opened} isCycle={kind !== 'period'} />
      ) : (
        <>
          <JournalHeader title={pageTitle} />
          <ReadingState loading={loading} error={error} onRetry={retry} />
        </>
      )}
    </JournalFrame>
  );
}
