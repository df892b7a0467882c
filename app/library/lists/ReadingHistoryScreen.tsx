/*
 * Shows the articles she has opened, with her progress in each, and lets her remove them one at a
 * time. The list comes from the learning history; a removal goes to the repository first and then
 * asks the history to load again, so the row is not taken out locally. The id of the running
 * removal is the only state held here, and it turns the progress line of that row into a waiting
 * text. Loading and error take the page only while there is no data.
 */
import type { HistoryItem } from 'domain/api/reading';
import { toUiDigits } from 'domain/digits';
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { ReadingState } from '@/core/widgets/ReadingState';
import { showDialog } from '@/platform/dialogs';
import { ReadingHeader } from '../ReadingHeader';
import { ReadingRow } from '../ReadingRow';
import { readingRepository } from '../readingRepository';
import { useLearningHistory } from '../useLearningHistory';
import { listStyles } from './listStyles';

export function ReadingHistoryScreen() {
  const shared = useThemedStyles(listStyles);
  const { data, loading, error, retry } = useLearningHistory();
  // The id of the item being removed, or undefined when none is.
  const [removing, setRemoving] = useState<string>();

  // Handles its own failures, so the row can call it without waiting for or catching the promise.
  async function remove(id: string) {
    // One removal at a time. Only the row being removed has its button disabled, so a press on
    // another row can arrive here and is ignored.
    if (removing) return;
    setRemoving(id);
    try {
      // Must finish before `retry`; loading earlier could bring back the item that is about to go.
      await readingRepository.forget(id);
      retry();
    } catch (failure) {
      // The failure is reported and she is told to try again; the list stays as it was, since
      // nothing was reloaded.
      report(failure);
      showDialog({ title: 'حذف انجام نشد', message: 'دوباره تلاش کن.' });
    }
    // Reached after success and failure alike because the catch does not rethrow. Without it the
    // guard above would refuse every later removal.
    setRemoving(undefined);
  }

  return (
    <JournalFrame>
      <ReadingHeader title="سابقه مطالعه" />
      <ScrollView contentContainerStyle={shared.page}>
        {!data && <ReadingState loading={loading} error={error} onRetry={retry} />}
        {data?.map((item) => (
          <HistoryRow
            key={item.id}
            item={item}
            removing={removing === item.id}
            onRemove={() => remove(item.id)}
          />
        ))}
        {data?.length === 0 && (
          <>
            <ReadingState
              title="هنوز مقاله‌ای نخوانده‌ای"
              detail="مقاله‌هایی که باز می‌کنی اینجا نمایش داده می‌شوند."
            />
            <ReadingButton
              label="دیدن مطالب آموزشی"
              onPress={() => router.dismissTo('/(app)/(tabs)/insights')}
            />
          </>
        )}
      </ScrollView>
    </JournalFrame>
  );
}

type RowProps = { item: HistoryItem; removing: boolean; onRemove: () => void };

/**
 * Hands its progress line to `ReadingRow` as a child. While removing, the same words replace both
 * the percentage and the button's label, so the wait is visible and can be read out.
 */
function HistoryRow({ item, removing, onRemove }: RowProps) {
  const shared = useThemedStyles(listStyles);
  return (
    <ReadingRow item={item}>
      <View style={styles.progress}>
        <AppText style={[shared.caption, styles.percent]}>
          {removing ? 'در حال حذف' : `${toUiDigits(item.progress)}% مطالعه شده`}
        </AppText>
        <ReadingIconButton
          icon="clear"
          label={removing ? 'در حال حذف' : `حذف از سابقه: ${item.title}`}
          disabled={removing}
          onPress={onRemove}
        />
      </View>
    </ReadingRow>
  );
}

/**
 * The negative margin draws the progress line closer to the content above it.
 */
const styles = StyleSheet.create({
  progress: { flexDirection: 'row-reverse', alignItems: 'center', marginTop: -spacing.sm },
  percent: { flex: 1 },
});
